/*
 * Requests the login bonus and, if it was granted, shows the dialogs in turn: the rookie bonus,
 * the day's gifts, then the completed quest. Each is awaited before the next, so that they do not
 * pile up.
 */
import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { bonusPopUps, requestLoginBonus, showRookieBonus } from './login_bonus';

/** Requests the bonus when the user comes back to the Create tab on another day. */
export async function dailyBonusCheck(context: BuildContext, ref: Ref): Promise<void> {
  const bonus = await requestLoginBonus(context, ref);
  // Undefined also covers a failed request and a bonus already taken today.
  if (bonus === undefined) return;
  if (context.mounted) ref.read(amplitudeServiceProvider).logEvent('getLoginBonus');
  await showRookieBonus(context, ref, bonus);
  for (const { dialog, options } of bonusPopUps(bonus, false)) {
    await showAppDialog(context, () => dialog, options).closed;
  }
  await showMissionClearDialog(context, ref, bonus.mission, 500);
}
