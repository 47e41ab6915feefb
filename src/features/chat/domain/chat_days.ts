import type { L10n } from '@/gen_l10n/l10n';
import { daysBetween } from '@/shared/utils/calendar_days';
import { formatDate } from '@/shared/utils/dates';
import type { ChatMessage } from './chat_message';

/** Whether a message is the first of its calendar day. The list is sorted newest first. */
export function beginsDay(messages: readonly ChatMessage[], index: number): boolean {
  const [message, before] = messages.slice(index, index + 2);
  return !message || !before || daysBetween(before.createdAt, message.createdAt) > 0;
}

/** The heading above the messages of a day. */
export function formattedDate(day: Date, now: Date, l10n: L10n): string {
  const daysAgo = daysBetween(day, now);
  if (daysAgo === 0) return l10n.labelToady;
  if (daysAgo === 1) return l10n.labelYesterday;
  const weekday = day.toLocaleDateString(l10n.localeName, { weekday: 'short' });
  return `${formatDate(day, 'M/d')} (${weekday})`;
}

/** The time of a room's last message, as shown in the room list. */
export function latestMessageTime(time: Date, now: Date): string {
  return formatDate(time, daysBetween(time, now) === 0 ? 'HH:mm' : 'MM/dd');
}
