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
 * Asks for today's login bonus and gives what was granted now, if anything. Says so when another
 * account has taken it on this device.
 */
export async function requestLoginBonus(
  context: BuildContext,
  ref: Ref,
): Promise<TicketDistResponse | undefined> {
  const answer = await ticketDist(AuthPrefsDataSource.getEmail(ref), ref);
  if (!answer.ok) {
    // It may have been granted all the same.
    ref.invalidate(asyncDiamondProvider);
    return undefined;
  }
  const bonus = answer.value;
  if (bonus.supply) {
    noteBonus(ref, bonus);
    return bonus;
  }
  if (bonus.isTakenOnDevice && context.mounted && !isSameDeviceNoticeOff(ref)) {
    showSameDeviceDailyBonusDialog(context);
  }
  return undefined;
}

/** The dialogs draw their stamps from these. */
function noteBonus(ref: Ref, { loginDates, voteItems = [] }: TicketDistResponse): void {
  const now = new Date();
  ref.notifier(recentLoginHistoryListProvider).add(now);
  if (loginDates) ref.notifier(loginDatesProvider).set(loginDates);
  if (voteItems.length > 0) ref.notifier(recentContestBonusHistoryListProvider).add(now);
}

/** A dialog that waits for its turn. */
export interface PopUp {
  readonly dialog: ReactElement;
  readonly options?: AppDialogOptions;
}

/** A gift is taken by its button alone. */
const gift: AppDialogOptions = { barrierDismissible: false, backCloses: false };

/** The day's bonuses, in their order. The rookie bonus has a dialog of its own in front of them. */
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
