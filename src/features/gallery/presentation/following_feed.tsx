import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { followingPostsProvider } from '@/features/post/state/home_feeds';
import { peopleChangesProvider } from '@/features/profile/state/people_bus';
import { useStream } from '@/shared/hooks/use_stream';
import { selectedNextTabStreamProvider } from '@/shared/presentation/navigation/tab_state';
import { useProviderRef } from '@/state/react';
import { HomeFeed } from './home_feed';
import { RecommendedUsers } from './recommended_users';

interface Props {
  readonly isShown: boolean;
  /** The scrolling element. */
  readonly ref: RefObject<HTMLElement | null> | undefined;
}

/**
 * The posts of one's followees. Follows and unfollows make it outdated, but it is only refetched
 * when it is shown the next time: somebody may be following several people from its
 * recommendations.
 */
export function FollowingFeed({ isShown, ref: scroller }: Props) {
  const ref = useProviderRef();
  const isOutdated = useRef(false);
  const catchUp = () => {
    if (!isOutdated.current) return;
    isOutdated.current = false;
    ref.invalidate(followingPostsProvider);
  };
  useStream(peopleChangesProvider, ({ kind }) => {
    if (kind === 'follow') isOutdated.current = true;
  });
  useStream(selectedNextTabStreamProvider, (tab) => {
    if (tab === 'HomeRouterRoute' && isShown) catchUp();
  });
  const onShown = useEffectEvent(catchUp);
  useEffect(() => {
    if (isShown) onShown();
  }, [isShown]);

  return (
    <HomeFeed
      ref={scroller}
      feed={followingPostsProvider}
      place="followingTimeline"
      empty={<RecommendedUsers />}
    />
  );
}
