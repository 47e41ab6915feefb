/*
 * Wraps a masonry of posts in a scroll area with pull-to-refresh. Everything except the scroller
 * goes on to the masonry, and a refresh invalidates the same `feed` provider that the masonry
 * shows.
 */
import type { ReactNode, RefObject } from 'react';
import { PostMasonry } from '@/features/post/presentation/lists/post_masonry';
import type { PostFeedProps } from '@/features/post/presentation/lists/use_post_feed';
import { AppRefreshIndicator } from '@/shared/presentation/lists/app_refresh_indicator';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { useProviderRef } from '@/state/react';

interface Props extends Pick<PostFeedProps, 'feed' | 'place'> {
  readonly empty?: ReactNode;
  /** The scrolling element. */
  readonly ref: RefObject<HTMLElement | null> | undefined;
}

export function HomeFeed({ ref: scroller, ...masonry }: Props) {
  const ref = useProviderRef();
  // `ref` reaches the providers, whereas `scroller` points to the DOM element that scrolls.
  return (
    <AppRefreshIndicator onRefresh={() => ref.invalidate(masonry.feed)}>
      <ScrollArea ref={scroller}>
        <PostMasonry {...masonry} fetchesAhead />
      </ScrollArea>
    </AppRefreshIndicator>
  );
}
