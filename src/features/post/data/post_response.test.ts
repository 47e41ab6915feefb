/*
 * Checks how `readPost` fills gaps and refuses malformed fields. The feed and prompt rules are
 * then tried on posts read the same way, so these tables cover the reading and the rule together.
 */
import { expect, test } from 'vitest';
import { oldestTimeOf } from '../domain/feed_rules';
import { shouldShowPromptAtGallery } from '../domain/prompt_visibility';
import { readPost } from './post_response';

/**
 * The id and `s3` are the only fields a post can't do without. `fields` comes last, so a row can
 * also replace these.
 */
const post = (fields: object = {}) => readPost({ picture_id: 'p', s3: [], ...fields });

test.each([
  [{}, { caption: '', promptStatus: 0, contestId: '', isPinned: undefined, themeName: undefined }],
  [{ favorite_count: 0, favorite: 5 }, { favoriteCount: 0 }],
  [{ favorite_count: null, favorite: 3.9 }, { favoriteCount: 3 }],
  [{ is_shadowban: true }, { sensitiveCode: 'shadowBan' }],
  [{ is_nsfw: true, is_shadowban: true }, { sensitiveCode: 'nsfwAndShadowBan' }],
])('a post with %j is read', (fields, expected) => {
  expect(post(fields)).toMatchObject(expected);
});

// A field of the wrong type is refused, where a missing `is_me` would just be false.
test.each([{ s3: [1] }, { s3: null }, { is_me: 'yes' }, { time: 'soon' }])(
  'a post with %j is refused',
  (fields) => expect(() => post(fields)).toThrow(),
);

// Digits beyond the milliseconds must survive: `.6789` becomes `.678900`, and 12:04 at +09:00
// becomes 03:04 UTC.
test.each([
  [{ time: '2024-05-01T03:04:05Z' }, '2024-05-01T03:04:05.000Z'],
  [{ time: '2024-05-01T12:04:05.678009+09:00' }, '2024-05-01T03:04:05.678009Z'],
  [{ posted_at: '2024-05-01T03:04:05.6789Z', time: '2020-01-01' }, '2024-05-01T03:04:05.678900Z'],
])('a feed that ends at %j continues before %s', (fields, oldestTime) => {
  expect(oldestTimeOf([post(), post(fields)])).toBe(oldestTime);
});

// Each post has a prompt, so the other fields decide. Even an empty theme name hides it.
test.each([
  [{ prompt_status: 2 }, true],
  [{ prompt_status: 3 }, true],
  [{ prompt_status: 1, is_follow: true }, true],
  [{ prompt_status: 1, is_me: true }, true],
  [{ prompt_status: 1 }, false],
  [{ prompt_status: 0, is_me: true }, false],
  [{ prompt_status: 7 }, false],
  [{ prompt_status: 2, is_i2i: true }, false],
  [{ prompt_status: 2, theme_name: '' }, false],
])('the tile of a post with %j shows its prompt: %s', (fields, isShown) => {
  expect(shouldShowPromptAtGallery(post({ raw_character: 'sea', ...fields }))).toBe(isShown);
});
