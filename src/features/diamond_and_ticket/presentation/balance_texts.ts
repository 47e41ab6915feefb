import { formatNumberWithCommas } from '@/shared/utils/numbers';
import type { Diamond } from '../domain/diamond';

const unknown = ' - ';

/** A number of the balance, or a placeholder until it is loaded. */
export function countText(count: number | undefined): string {
  return count === undefined ? unknown : formatNumberWithCommas(count);
}

/** "2/3" */
export function ticketText(balance: Diamond | undefined): string {
  if (balance === undefined) return unknown;
  return `${countText(balance.hasTicketCount)}/${countText(balance.maxTicketCount)}`;
}
