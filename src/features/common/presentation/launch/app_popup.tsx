import type { TicketDistResponse } from '@/features/daily_bonus/domain/ticket_dist_response';
import {
  bonusPopUps,
  type PopUp,
  requestLoginBonus,
  showRookieBonus,
} from '@/features/daily_bonus/presentation/login_bonus';
import type { OfficialNotification } from '@/features/notifications/domain/official_notification';
import { OfficialNotificationDialog } from '@/features/notifications/presentation/official_notification_dialog';
import { logMissionEvent } from '@/features/quest/presentation/log_mission_event';
import { MissionClearDialog } from '@/features/quest/presentation/mission_clear_dialog';
import { shouldShowDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { delay } from '@/shared/utils/delay';
import type { Ref } from '@/state';
import { fetchOfficialNotifications } from './fetch_official_notifications';

const pauseBetweenDialogs = 800;

/** Shows the day's pop-ups one after another. Resolves when the last one is closed. */
export async function showAppPopup(
  context: BuildContext,
  ref: Ref,
  isLaunch: boolean,
): Promise<void> {
  const bonus = (await requestLoginBonus(context, ref)) ?? {};
  const announcement = await fetchOfficialNotifications(ref);
  await showRookieBonus(context, ref, bonus);
  if (context.mounted) await showInTurn(context, queue(ref, isLaunch, bonus, announcement));
}

function queue(
  ref: Ref,
  isLaunch: boolean,
  bonus: TicketDistResponse,
  announcement: OfficialNotification | undefined,
): readonly PopUp[] {
  const popUps = bonusPopUps(bonus, isLaunch);
  if (shouldShowDialog(ref, bonus.mission)) {
    logMissionEvent(ref, 'questAchieved', bonus.mission);
    popUps.push({ dialog: <MissionClearDialog mission={bonus.mission} /> });
  }
  if (announcement) {
    popUps.push({ dialog: <OfficialNotificationDialog officialNotification={announcement} /> });
  }
  return popUps;
}

/** One barrier stays behind all of them, so that the screen doesn't flicker in between. */
async function showInTurn(context: BuildContext, popUps: readonly PopUp[]): Promise<void> {
  if (popUps.length === 0) return;
  const shade = context.showModal(() => null, {
    barrierDismissible: false,
    backCloses: false,
    label: 'Velmora',
  });
  for (const [index, { dialog, options }] of popUps.entries()) {
    if (index > 0) await delay(pauseBetweenDialogs);
    await showAppDialog(context, () => dialog, { ...options, barrierColor: 'transparent' }).closed;
  }
  shade.close();
}
