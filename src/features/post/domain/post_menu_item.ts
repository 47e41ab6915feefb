import type { Post } from './post';

/** What a menu can offer, in the order in which it does. */
const postMenuItems = [
  'addToTimeline',
  'like',
  'share',
  'link',
  'settings',
  'pinToProfile',
  'unpinFromProfile',
  'download',
  'addToCollection',
  'delete',
  'report',
  'deleteNSFW',
  'shadowBan',
] as const;

export type PostMenuItem = (typeof postMenuItems)[number];

/** `list` is a tile's press-and-hold menu, `details` the sheet. */
export type PostMenuItemFromScreen = 'list' | 'details';

/** What the viewer may do with a post. */
export function postMenuItemsFor(
  { isMe, isPinned }: Pick<Post, 'isMe' | 'isPinned'>,
  isSuperUser: boolean,
  screen: PostMenuItemFromScreen,
): readonly PostMenuItem[] {
  const isOffered: Record<PostMenuItem, boolean> = {
    addToTimeline: isSuperUser,
    like: screen === 'list',
    share: true,
    link: screen === 'details',
    settings: isMe,
    pinToProfile: isMe && !isPinned,
    unpinFromProfile: isMe && isPinned === true,
    download: isMe,
    addToCollection: true,
    delete: isMe,
    report: !isMe,
    deleteNSFW: isSuperUser,
    shadowBan: isSuperUser,
  };
  return postMenuItems.filter((item) => isOffered[item]);
}
