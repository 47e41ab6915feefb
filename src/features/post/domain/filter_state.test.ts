/*
 * Checks which posts a swipe reaches for their author, depending on the place and on the veils
 * already lifted.
 */
import { expect, test } from 'vitest';
import { openPostsOf } from './filter_state';
import type { Post } from './post';

/**
 * Each post's id is its moderation code, so the revealed ids and the expected lists can be written
 * as codes.
 */
const posts = (['normal', 'shadowBan', 'nsfw', 'nsfwAndShadowBan'] as const).map(
  (sensitiveCode) => ({ pictureId: sensitiveCode, sensitiveCode, isMe: true }) as unknown as Post,
);

// Revealing brings back only the `shadowBan` post; the two nsfw ones stay out even when their ids
// are revealed.
test.each([
  ['likedPosts', [], ['normal']],
  ['likedPosts', ['shadowBan', 'nsfw', 'nsfwAndShadowBan'], ['normal', 'shadowBan']],
  ['myPage', [], ['normal', 'shadowBan']],
  ['characterCardPage', [], ['normal', 'shadowBan']],
] as const)(
  'on %s, with %j revealed, a swipe leads the author through %j',
  (place, revealed, expected) => {
    const open = openPostsOf(posts, place, new Set(revealed));
    expect(open.map((post) => post.pictureId)).toEqual(expected);
  },
);
