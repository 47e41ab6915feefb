/*
 * Checks what each kind of viewer gets on opening a character, for every publication range in the
 * table and for a deleted character, which even its author can't open.
 */
import { expect, test } from 'vitest';
import { accessTo } from './post_related_character';

/**
 * In the order of the expected lists: author, follower, stranger.
 */
const viewers = [
  { isMe: true, isFollow: false },
  { isMe: false, isFollow: true },
  { isMe: false, isFollow: false },
];

test.each([
  ['all', true, ['open', 'open', 'open']],
  ['followersOnly', true, ['open', 'open', 'followersOnly']],
  ['followingUsersOnly', true, ['open', 'closed', 'closed']],
  ['authorOnly', true, ['open', 'closed', 'closed']],
  ['all', false, ['deleted', 'deleted', 'deleted']],
] as const)(
  '%s (in use: %s) for author, follower and stranger',
  (publicStatus, isUse, expected) => {
    expect(viewers.map((viewer) => accessTo({ publicStatus, isUse }, viewer))).toEqual(expected);
  },
);
