import type { Post } from './post';
import { isNsfw } from './sensitive_code';

/** All menu items, in display order. */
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

/** `list` is the context menu of a tile, `details` the sheet on the post's page. */
export type PostMenuItemFromScreen = 'list' | 'details';

/** Whether a post's picture may be shared or saved. That of a removed post only by its author. */
export function mayTakePicture(
  { isMe, sensitiveCode }: Pick<Post, 'isMe' | 'sensitiveCode'>,
  isVeiled: boolean,
): boolean {
  return !isVeiled && (isMe || !isNsfw(sensitiveCode));
}

/** What the viewer may do with a post. `isVeiled` is whether its tile covers the picture. */
export function postMenuItemsFor(
  post: Pick<Post, 'isMe' | 'isPinned' | 'sensitiveCode'>,
  isSuperUser: boolean,
  screen: PostMenuItemFromScreen,
  isVeiled = false,
): readonly PostMenuItem[] {
  const { isMe, isPinned } = post;
  const hasPicture = mayTakePicture(post, isVeiled);
  const isOffered: Record<PostMenuItem, boolean> = {
    addToTimeline: isSuperUser,
    like: screen === 'list',
    share: hasPicture,
    link: screen === 'details',
    settings: isMe,
    pinToProfile: isMe && !isPinned,
    unpinFromProfile: isMe && isPinned === true,
    download: isMe && hasPicture,
    addToCollection: true,
    delete: isMe,
    report: !isMe,
    deleteNSFW: isSuperUser,
    shadowBan: isSuperUser,
  };
  return postMenuItems.filter((item) => isOffered[item]);
}
