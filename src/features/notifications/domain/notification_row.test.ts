import { expect, test } from 'vitest';
import { en } from '@/gen_l10n/en';
import { ja } from '@/gen_l10n/ja';
import { readActivity, readMentionNotification } from '../data/notification_response';
import { endOf, hasName, hasRow, leadOf } from './notification_layout';
import { buildNotificationText } from './notification_text';

const common = { username: 'aoi', picture_id: '', time: '2026-01-02T03:04:05Z' };
const flags = { follow: false, is_follow: false, favorite: false, invite: false, comment: false };
const read = (entry: object) => readActivity({ ...common, ...flags, id: 1, avatar: [], ...entry });
const refund = (total_exp: number, total_super: number, total_daily = 0) => ({
  refund_history: { total_exp, total_super, total_google_super: total_super, total_daily },
});

test.each([
  [refund(5, 3), '5 Blue Diamonds and 6 Orange', 'service', false, 'none'],
  [refund(0, 0, 2), '2 Free Tickets', 'service', false, 'none'],
  [{ follow: true, favorite: true }, 'started following', 'person', true, 'follow'],
  [{ follow: true, invite: true }, 'successfully invited', 'person', true, 'none'],
  [{ comment: true, comment_body: 'Hi' }, 'commented on your pics.', 'person', true, 'post'],
  [{ collection: true }, 'as a curator', 'person', true, 'collection'],
  [{ top_picture: true }, 'ranked 0', 'person', false, 'post'],
  [{ restrict: true, restrict_until: '' }, 'may be suspended', 'none', false, 'warning'],
  [{ is_avatar_created: true }, 'has been created', 'none', false, 'surprise'],
  [{ is_post_of_invitee: true }, 'invite conditions', 'person', true, 'reward'],
  [{ character_from_image: true }, 'has been created', 'service', false, 'character'],
  [{ character_from_image_failed: true }, 'creation failed', 'service', false, 'none'],
])('the row of %j', (entry, words, lead, isNamed, end) => {
  const row = read(entry);
  expect(buildNotificationText(row, en, true)).toContain(words);
  expect([hasRow(row), leadOf(row), hasName(row), endOf(row)]).toEqual([true, lead, isNamed, end]);
});

test('a comment without a text ends with the full stop of the language', () => {
  const text = buildNotificationText(read({ comment: true }), ja, true);
  expect(text).toBe('さんがあなたのイラストにコメントしました。');
});

test('a refund of nothing is not shown', () => {
  expect(hasRow(read(refund(0, 0)))).toBe(false);
});

test('a mention has no sentence while mentions are off', () => {
  const entry = { ...common, avatar_s3: '', is_comment: true, comment_body: 'Hi' };
  const mention = readMentionNotification(entry);
  expect(buildNotificationText(mention, en, true)).toBe('mentioned you on comment: Hi');
  expect(buildNotificationText(mention, en, false)).toBe('');
});

test.each([
  [{ character_id: '12' }, { characterId: 12 }],
  [{ character_id: 'x12' }, { characterId: undefined }],
  [
    { s3: null, name: null },
    { s3: [], name: '' },
  ],
  [{ s3: [['a', 'b'], ['c']] }, { s3: ['b', 'c'] }],
])('%j is read as %j', (entry, fields) => {
  expect(read(entry)).toMatchObject(fields);
});

test.each([{ time: 'soon' }, { avatar: [null] }, { follow: null }])('%j is refused', (entry) => {
  expect(() => read(entry)).toThrow();
});
