import { getLatestOfficialNotificationId } from '@/features/notifications/data/official_notification_ids';
import { officialNotificationRepositoryProvider } from '@/features/notifications/data/official_notification_repository';
import { OfficialNotificationDialog } from '@/features/notifications/presentation/official_notification_dialog';
import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { bonusPopUps, requestLoginBonus, showRookieBonus } from './login_bonus';

/** The Create tab's own look for a bonus, when the user comes back to it on another day. */
export async function dailyBonusCheck(context: BuildContext, ref: Ref): Promise<void> {
  const bonus = await requestLoginBonus(context, ref);
  if (bonus === undefined) return;
  if (context.mounted) ref.read(amplitudeServiceProvider).logEvent('getLoginBonus');
  await showRookieBonus(context, ref, bonus);
  for (const { dialog, options } of bonusPopUps(bonus, false)) {
    if (context.mounted) await showAppDialog(context, () => dialog, options).closed;
  }
  await showMissionClearDialog(context, ref, bonus.mission, 500);
}

/** Shows the newest announcement if it is new to this device, whenever that was set up. */
export async function officialNotificationCheck(context: BuildContext, ref: Ref): Promise<void> {
  const latest = getLatestOfficialNotificationId(ref.read(preferenceProvider));
  const answer = await ref.read(officialNotificationRepositoryProvider).getOfficialNotifications();
  const newest = answer.ok ? answer.value[0] : undefined;
  if (newest === undefined || newest.id <= latest || !context.mounted) return;
  showAppDialog(context, () => <OfficialNotificationDialog officialNotification={newest} />);
}
