import { isContestPlace, type Place } from '@/shared/services/analytics/place';
import type { Post } from './post';
import { isNsfw } from './sensitive_code';

/** Whether a tile covers its picture with a veil. */
export type FilterState = 'hide' | 'showTemporarily' | 'showAlways';

export function filterStateOf(post: Post, place: Place, isRevealed: boolean): FilterState {
  const isOwnPlace = place === 'myPage' || place === 'wallPaperSettings';
  const isOwnPost = post.isMe && (place === 'characterCardPage' || isContestPlace(place));
  if (post.sensitiveCode === 'normal' || isOwnPlace || isOwnPost) return 'showAlways';
  return isRevealed ? 'showTemporarily' : 'hide';
}

/** The posts that can be reached by swiping: neither veiled nor removed ones. */
export function openPostsOf(
  posts: readonly Post[],
  place: Place,
  revealedIds: ReadonlySet<string>,
): readonly Post[] {
  return posts.filter(
    (post) =>
      !isNsfw(post.sensitiveCode) &&
      filterStateOf(post, place, revealedIds.has(post.pictureId)) !== 'hide',
  );
}
