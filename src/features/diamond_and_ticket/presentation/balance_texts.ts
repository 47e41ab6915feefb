import { formatNumberWithCommas } from '@/shared/utils/numbers';
import type { Diamond } from '../domain/diamond';

const unknown = ' - ';

/** A number of the balance, or what stands for it until there is one. */
export function countText(count: number | undefined): string {
  return count === undefined ? unknown : formatNumberWithCommas(count);
}

/** "2/3" */
export function ticketText(balance: Diamond | undefined): string {
  if (balance === undefined) return unknown;
  return `${countText(balance.hasTicketCount)}/${countText(balance.maxTicketCount)}`;
}
