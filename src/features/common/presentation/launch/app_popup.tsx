import type { ReactNode } from 'react';
import type { OfficialNotification } from '@/features/notifications/domain/official_notification';
import { OfficialNotificationDialog } from '@/features/notifications/presentation/official_notification_dialog';
import type { BuildContext } from '@/router';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { delay } from '@/shared/utils/delay';
import type { Ref } from '@/state';
import { joinedFeaturesProvider, type TicketDistResponse } from '../joined_features';
import { fetchOfficialNotifications } from './fetch_official_notifications';
import { dailyTickets, hasRookieBonus, requestLoginBonus } from './login_bonus';

type Dialog = () => ReactNode;

const pauseBetweenDialogs = 800;

/** Shows the day's pop-ups one after another, and is done when the last one is closed. */
export async function showAppPopup(
  context: BuildContext,
  ref: Ref,
  isLaunch: boolean,
): Promise<void> {
  const { rookieBonusDialog, keepLoginDates } = ref.read(joinedFeaturesProvider);
  const bonus = (await requestLoginBonus(context, ref)) ?? {};
  if (bonus.loginDates) keepLoginDates?.(ref, bonus.loginDates);
  const announcement = await fetchOfficialNotifications(ref);
  if (rookieBonusDialog && hasRookieBonus(bonus) && context.mounted) {
    await showAppDialog(context, () => rookieBonusDialog(bonus.exp ?? '')).closed;
  }
  if (context.mounted) await showInTurn(context, queue(ref, isLaunch, bonus, announcement));
}

function queue(
  ref: Ref,
  isLaunch: boolean,
  bonus: TicketDistResponse,
  announcement: OfficialNotification | undefined,
): readonly Dialog[] {
  const features = ref.read(joinedFeaturesProvider);
  const { dailyBonusDialog, contestDailyBonusDialog, missionClearDialog } = features;
  const { exp, voteItems = [], mission } = bonus;
  const tickets = dailyTickets(bonus);
  const dialogs: Dialog[] = [];
  if (dailyBonusDialog && exp && tickets.length > 0) {
    dialogs.push(() => dailyBonusDialog(isLaunch, tickets, exp));
  }
  if (contestDailyBonusDialog && voteItems.length > 0) {
    features.recordContestBonus?.(ref, new Date());
    dialogs.push(() => contestDailyBonusDialog(voteItems, isLaunch));
  }
  if (missionClearDialog && mission && features.isMissionToShow?.(ref, mission)) {
    dialogs.push(() => missionClearDialog(mission));
  }
  if (announcement) {
    dialogs.push(() => <OfficialNotificationDialog officialNotification={announcement} />);
  }
  return dialogs;
}

/** One shade stays behind all of them, so that the screen does not flicker in the pauses. */
async function showInTurn(context: BuildContext, dialogs: readonly Dialog[]): Promise<void> {
  if (dialogs.length === 0) return;
  const shade = context.overlay.showModal(() => null, {
    barrierDismissible: false,
    backCloses: false,
    label: 'Velmora',
  });
  for (const [index, dialog] of dialogs.entries()) {
    if (index > 0) await delay(pauseBetweenDialogs);
    await showAppDialog(context, dialog, { barrierColor: 'transparent' }).closed;
  }
  shade.close();
}
