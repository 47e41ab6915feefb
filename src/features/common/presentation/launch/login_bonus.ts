import { AuthPrefsDataSource } from '@/features/auth/data/auth_prefs_data_source';
import {
  isSameDeviceNoticeOff,
  showSameDeviceDailyBonusDialog,
} from '@/features/daily_bonus/presentation/same_device_daily_bonus_dialog';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';
import {
  joinedFeaturesProvider,
  type TicketDistResponse,
  type TicketInfo,
} from '../joined_features';

const rookieBonus = 'Rookie Bonus';
const takenByAnotherUser = 'ALREADY_TAKEN_BY_ANOTHER_USER_FROM_SAME_DEVICE';

/**
 * Asks for today's login bonus and gives what was granted now, if anything. Says so when another
 * account has taken it on this device.
 */
export async function requestLoginBonus(
  context: BuildContext,
  ref: Ref,
): Promise<TicketDistResponse | undefined> {
  const { ticketDist, recordLoginBonus } = ref.read(joinedFeaturesProvider);
  const answer = await ticketDist?.(AuthPrefsDataSource.getEmail(ref), ref);
  if (!answer?.ok) return undefined;
  const bonus = answer.value;
  if (bonus.supply) {
    recordLoginBonus?.(ref, new Date());
    return bonus;
  }
  if (bonus.error === takenByAnotherUser && context.mounted && !isSameDeviceNoticeOff(ref)) {
    showSameDeviceDailyBonusDialog(context);
  }
  return undefined;
}

export function hasRookieBonus({ ticket = [] }: TicketDistResponse): boolean {
  return ticket.some(({ name }) => name === rookieBonus);
}

/** The bonuses that the daily dialog shows: the rookie bonus has one of its own. */
export function dailyTickets({ ticket = [] }: TicketDistResponse): readonly TicketInfo[] {
  return ticket.filter(({ name }) => name !== rookieBonus);
}
