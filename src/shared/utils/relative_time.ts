import type { Texts } from '@/gen_l10n/l10n';
import { formatDate, parseDate } from './dates';

const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;

/**
 * How long ago something was written, or its date if that was more than a day ago. The device's
 * clock may be behind the backend's: what comes from the future was written just now.
 */
export function dateTime(text: string, { l10n }: Texts): string {
  const date = parseDate(text);
  const now = new Date();
  const seconds = Math.trunc((now.getTime() - date.getTime()) / 1000);
  if (seconds >= day) {
    const isThisYear = date.getFullYear() === now.getFullYear();
    return formatDate(date, isThisYear ? l10n.date('M', 'd') : l10n.yearInDate('yyyy', 'M', 'd'));
  }
  if (seconds >= hour) return l10n.hoursAgo(Math.trunc(seconds / hour));
  if (seconds >= minute) return l10n.minutesAgo(Math.trunc(seconds / minute));
  return l10n.now;
}
