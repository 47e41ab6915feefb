import { expect, test } from 'vitest';
import { postMenuItemsFor } from './post_menu_item';

const others = { isMe: false, isPinned: true };

test.each([
  ["another's post", others, false, 'details', 'share link addToCollection report'],
  ["another's tile", others, false, 'list', 'like share addToCollection report'],
  [
    'an own post',
    { isMe: true },
    false,
    'details',
    'share link settings pinToProfile download addToCollection delete',
  ],
  [
    'an own pinned post',
    { isMe: true, isPinned: true },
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
  expect(postMenuItemsFor(post, isSuperUser, screen).join(' ')).toBe(expected);
});
