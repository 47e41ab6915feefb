import { formatDate } from '@/shared/utils/dates';

const rewardLifetime = 92 * 60 * 60 * 1000;

/** When diamonds that are paid now, by a quest or a level, expire. */
export function rewardExpiry(): { readonly date: string; readonly time: string } {
  const expiry = new Date(Date.now() + rewardLifetime);
  return { date: formatDate(expiry, 'M/d'), time: formatDate(expiry, 'HH:mm') };
}
