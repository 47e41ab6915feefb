/*
 * Checks the post menu in two ways. The first table compares whole menus, for each kind of viewer
 * and screen. The second looks only at the two items that hand out the picture, share and
 * download, when a tile is veiled or the post was removed.
 */
import { expect, test } from 'vitest';
import { postMenuItemsFor } from './post_menu_item';

const own = { isMe: true, sensitiveCode: 'normal' } as const;
/**
 * Pinned, so that the expected menus also prove that another person's pin offers no
 * `unpinFromProfile`.
 */
const others = { isMe: false, isPinned: true, sensitiveCode: 'normal' } as const;

test.each([
  ["another's post", others, false, 'details', 'share link addToCollection report'],
  ["another's tile", others, false, 'list', 'like share addToCollection report'],
  [
    'an own post',
    own,
    false,
    'details',
    'share link settings pinToProfile download addToCollection delete',
  ],
  [
    'an own pinned post',
    { ...own, isPinned: true },
    false,
    'details',
    'share link settings unpinFromProfile download addToCollection delete',
  ],
  [
    'staff',
    others,
    true,
    'details',
    'addToTimeline share link addToCollection report deleteNSFW shadowBan',
  ],
] as const)('the menu for %s', (_, post, isSuperUser, screen, expected) => {
  // Joining the items makes their order count too, not just their presence.
  expect(postMenuItemsFor(post, isSuperUser, screen).join(' ')).toBe(expected);
});

test.each([
  ['a veiled tile', others, true, []],
  ['an own veiled tile', own, true, []],
  ["another's removed post", { ...others, sensitiveCode: 'nsfw' }, false, []],
  ['an own removed post', { ...own, sensitiveCode: 'nsfw' }, false, ['share', 'download']],
] as const)('what lets the picture of %s out', (_, post, isVeiled, expected) => {
  // The viewer is staff here, which must not bring back an item that the veil or the removal takes
  // away.
  const items = postMenuItemsFor(post, true, 'list', isVeiled);
  expect(items.filter((item) => item === 'share' || item === 'download')).toEqual(expected);
});
