import { getLatestOfficialNotificationId } from '@/features/notifications/data/official_notification_ids';
import { officialNotificationRepositoryProvider } from '@/features/notifications/data/official_notification_repository';
import { OfficialNotificationDialog } from '@/features/notifications/presentation/official_notification_dialog';
import type { BuildContext } from '@/router';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { joinedFeaturesProvider } from '../joined_features';
import { dailyTickets, hasRookieBonus, requestLoginBonus } from './login_bonus';

/** The Create tab's own look for a bonus, when the user comes back to it on another day. */
export async function dailyBonusCheck(context: BuildContext, ref: Ref): Promise<void> {
  const bonus = await requestLoginBonus(context, ref);
  if (bonus === undefined) return;
  const features = ref.read(joinedFeaturesProvider);
  const { rookieBonusDialog, dailyBonusDialog, contestDailyBonusDialog } = features;
  const { exp, voteItems = [], mission } = bonus;
  const tickets = dailyTickets(bonus);

  if (context.mounted) ref.read(amplitudeServiceProvider).logEvent('getLoginBonus');
  if (rookieBonusDialog && hasRookieBonus(bonus) && context.mounted) {
    await showAppDialog(context, () => rookieBonusDialog(exp ?? '')).closed;
  }
  if (dailyBonusDialog && exp !== undefined && tickets.length > 0 && context.mounted) {
    await showAppDialog(context, () => dailyBonusDialog(false, tickets, exp)).closed;
  }
  if (contestDailyBonusDialog && voteItems.length > 0 && context.mounted) {
    features.recordContestBonus?.(ref, new Date());
    await showAppDialog(context, () => contestDailyBonusDialog(voteItems, false)).closed;
  }
  await features.showMissionClearDialog?.(context, 500, mission, () => {}, ref);
}

/** Shows the newest announcement if it is new to this device, whenever that was set up. */
export async function officialNotificationCheck(context: BuildContext, ref: Ref): Promise<void> {
  const latest = getLatestOfficialNotificationId(ref.read(preferenceProvider));
  const answer = await ref.read(officialNotificationRepositoryProvider).getOfficialNotifications();
  const newest = answer.ok ? answer.value[0] : undefined;
  if (newest === undefined || newest.id <= latest || !context.mounted) return;
  showAppDialog(context, () => <OfficialNotificationDialog officialNotification={newest} />);
}
