import type { ReactElement } from 'react';
import { recentContestBonusHistoryListProvider } from '@/features/contest/state/recent_contest_bonus_history_list';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import type { BuildContext } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import {
  type AppDialogOptions,
  showAppDialog,
} from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';
import { ticketDist } from '../data/ticket_dist';
import type { TicketDistResponse } from '../domain/ticket_dist_response';
import { loginDatesProvider, recentLoginHistoryListProvider } from '../state/login_history_state';
import { ContestDailyBonusDialog } from './contest_daily_bonus_dialog';
import { DailyBonusDialog } from './daily_bonus_dialog';
import { RookieBonusDialog } from './rookie_bonus_dialog';
import {
  isSameDeviceNoticeOff,
  showSameDeviceDailyBonusDialog,
} from './same_device_daily_bonus_dialog';

const rookieBonus = 'Rookie Bonus';

/**
 * Requests today's login bonus, and returns it if this request has granted it. If another account
 * took it on this device, shows that.
 */
export async function requestLoginBonus(
  context: BuildContext,
  ref: Ref,
): Promise<TicketDistResponse | undefined> {
  const bonus = await claimLoginBonus(ref);
  if (bonus?.supply) return bonus;
  if (bonus?.isTakenOnDevice && context.mounted && !isSameDeviceNoticeOff(ref)) {
    showSameDeviceDailyBonusDialog(context);
  }
  return undefined;
}

/** Requests today's login bonus and shows nothing. Returns the answer, also if it grants none. */
export async function claimLoginBonus(ref: Ref): Promise<TicketDistResponse | undefined> {
  const answer = await ticketDist(AuthPrefsDataSource.getEmailToSend(ref), ref);
  if (!answer.ok) {
    // The bonus may have been granted, and only the answer was lost.
    ref.invalidate(asyncDiamondProvider);
    return undefined;
  }
  if (answer.value.supply) noteBonus(ref, answer.value);
  return answer.value;
}

/** Stores what the dialogs need to draw their stamps. */
function noteBonus(ref: Ref, { loginDates, voteItems = [] }: TicketDistResponse): void {
  const now = new Date();
  ref.notifier(recentLoginHistoryListProvider).add(now);
  if (loginDates) ref.notifier(loginDatesProvider).set(loginDates);
  if (voteItems.length > 0) ref.notifier(recentContestBonusHistoryListProvider).add(now);
}

/** A dialog in the queue. */
export interface PopUp {
  readonly dialog: ReactElement;
  readonly options?: AppDialogOptions;
}

/** Closed only by its button, which takes the gift. */
const gift: AppDialogOptions = { barrierDismissible: false, backCloses: false };

/** The dialogs of the day's bonuses, in order. The rookie bonus has its own, shown before them. */
export function bonusPopUps(
  { ticket = [], exp, voteItems = [] }: TicketDistResponse,
  isLaunch: boolean,
): PopUp[] {
  const tickets = ticket.filter(({ name }) => name !== rookieBonus);
  const popUps: PopUp[] = [];
  if (exp && tickets.length > 0) {
    const dialog = <DailyBonusDialog isLaunch={isLaunch} tickets={tickets} exp={exp} />;
    popUps.push({ dialog, options: gift });
  }
  if (voteItems.length > 0) {
    const dialog = <ContestDailyBonusDialog items={voteItems} isLaunch={isLaunch} />;
    popUps.push({ dialog, options: gift });
  }
  return popUps;
}

export async function showRookieBonus(
  context: BuildContext,
  ref: Ref,
  { ticket = [], exp = '' }: TicketDistResponse,
): Promise<void> {
  if (!context.mounted || !ticket.some(({ name }) => name === rookieBonus)) return;
  await showAppDialog(context, () => <RookieBonusDialog exp={exp} />).closed;
  ref.invalidate(asyncDiamondProvider);
}
