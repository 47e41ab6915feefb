import { type RefObject, useContext, useRef } from 'react';
import { type AppRoute, useBuildContext } from '@/router';
import { PostRoute } from '@/router/routes';
import { CurrentScrollView } from '@/shared/presentation/lists/scroll_area';
import type { Place } from '@/shared/services/analytics/place';
import type { Post } from '../../domain/post';
import { heroTagOf } from '../hero_tag';
import { type PostVeil, useVeil } from './use_veil';

export interface PostTileProps {
  readonly post: Post;
  readonly place: Place;
  /** The posts to swipe through, read at the tap, so that a growing list renders no tile again. */
  readonly swipePosts?: (() => readonly Post[]) | undefined;
  readonly postCollectionId?: string | undefined;
}

export interface PostTile extends PostVeil {
  /** For the element that is scrolled into view while its post is open. */
  readonly ref: RefObject<HTMLDivElement | null>;
  /** The tile's label for screen readers. */
  readonly label: string;
  readonly heroTag: string;
  readonly open: () => void;
}

/** In milliseconds. After this the post's page covers the list, which can scroll unseen. */
const openingTime = 300;
const longestLabel = 80;

/** The behaviour that all tiles of a post share. A tap opens the post's page, or `viewer`. */
export function usePostTile(
  { post, place, swipePosts, postCollectionId }: PostTileProps,
  viewer?: AppRoute,
): PostTile {
  const context = useBuildContext();
  const view = useContext(CurrentScrollView);
  const element = useRef<HTMLDivElement>(null);
  const veil = useVeil(post, place);
  const heroTag = heroTagOf(place, post);

  const bringIntoView = () => {
    if (view === undefined || element.current === null) return;
    const { bottom } = element.current.getBoundingClientRect();
    const overhang = bottom - view.element.getBoundingClientRect().bottom;
    if (overhang > 0) view.scrollTo(view.offset() + overhang);
  };
  const open = () => {
    if (veil.filterState === 'hide' && !post.isMe) return;
    const route = PostRoute({
      initialPost: post,
      heroTag,
      place,
      postCollectionId,
      swipePosts: swipePosts?.(),
    });
    void context.push(viewer ?? route);
    if (place !== 'likedPosts') setTimeout(bringIntoView, openingTime);
  };
  return { ...veil, ref: element, label: labelOf(post), heroTag, open };
}

function labelOf({ name, userName, caption }: Post): string {
  const author = name || userName;
  return caption === '' ? author : `${author}: ${[...caption].slice(0, longestLabel).join('')}`;
}
