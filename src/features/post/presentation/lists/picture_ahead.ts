import { useEffect, useRef } from 'react';
import { useProviderRef } from '@/state/react';
import { previewUrlOf } from '../../domain/post';
import type { PostFeedProvider } from '../../state/paged_posts_state';

/** About a screen and a half of tiles. */
const lead = 8;

interface Props {
  readonly feed: PostFeedProvider;
  readonly index: number;
}

/** Stands with a tile and loads the picture of one further down, so that a fling finds it there. */
export function PictureAhead({ feed, index }: Props) {
  const ref = useProviderRef();
  // Only a picture that something holds is sure to be there at once for its tile.
  const held = useRef<HTMLImageElement>(null);
  useEffect(() => {
    const post = ref.read(feed).items[index + lead];
    if (post === undefined) return;
    const image = new Image();
    image.fetchPriority = 'low';
    image.src = previewUrlOf(post);
    held.current = image;
  }, [ref, feed, index]);
  return null;
}
