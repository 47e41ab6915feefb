/*
 * Checks the pure rules for the send button and the day labels against a fixed clock, with
 * messages built from their age in seconds.
 */
import { expect, test } from 'vitest';
import { en } from '@/gen_l10n/en';
import { beginsDay, formattedDate, latestMessageTime } from './domain/chat_days';
import { type ChatMessage, newestFirst } from './domain/chat_message';
import { calculateSendChatButtonStatus } from './domain/send_rule';

/**
 * Ten minutes past midnight on 19 December, local time (month 11 is December), so a message 11
 * minutes old is already yesterday's.
 */
const now = new Date(2026, 11, 19, 0, 10);

function message(isMe: boolean, secondsAgo: number): ChatMessage {
  const createdAt = new Date(now.getTime() - secondsAgo * 1000);
  return { contentId: '', chatId: '', text: '', isMe, createdAt };
}

// The wait ends at exactly 180 seconds: an age of 179 leaves 1000 ms, an age of 180 leaves 0.
test.each([
  ['the limit is reached', false, 0, [message(false, 1)], 'disabledAtDailyLimit'],
  ['staff have no limit', true, 0, [], 'enabled'],
  ['a reply is awaited', false, 1, [message(true, 179)], 'disabled'],
  ['the wait is over', false, 1, [message(true, 180)], 'enabled'],
  ['the reply is there', false, 1, [message(false, 1), message(true, 2)], 'enabled'],
  ['both came at once', false, 1, newestFirst([message(true, 1), message(false, 1)]), 'enabled'],
])('the send button when %s', (_, isStaff, remaining, messages, status) => {
  expect(calculateSendChatButtonStatus(isStaff, messages, now, remaining)).toBe(status);
});

test('days are calendar days, not periods of 24 hours', () => {
  // 25 hours before 00:10 on the 19th is 23:10 on the 17th, hence two days ago.
  const messages = [5, 9, 11, 25 * 60].map((minutes) => message(false, minutes * 60));
  const labels = messages.map(
    ({ createdAt }, index) => beginsDay(messages, index) && formattedDate(createdAt, now, en),
  );
  expect(labels).toEqual([false, 'Today', 'Yesterday', '12/17 (Thu)']);
  const times = messages.map(({ createdAt }) => latestMessageTime(createdAt, now));
  expect(times).toEqual(['00:05', '00:01', '12/18', '12/17']);
});
