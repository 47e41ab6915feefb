import { formatDate } from '@/shared/utils/dates';

const rewardLifetime = 92 * 60 * 60 * 1000;

/** Until when diamonds that a quest or a level pays now can be spent. */
export function rewardExpiry(): { readonly date: string; readonly time: string } {
  const expiry = new Date(Date.now() + rewardLifetime);
  return { date: formatDate(expiry, 'M/d'), time: formatDate(expiry, 'HH:mm') };
}
