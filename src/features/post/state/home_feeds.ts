/*
 * Defines three post feeds that differ in how they tell the service where to go on. The timeline
 * sends ids of posts it already holds, the following feed sends the oldest time it has loaded, and
 * the new arrivals send a cursor. All three positions come from the notifier's own state, so what
 * is loaded decides what the next request asks for.
 */
import { success } from '@/shared/domain/result';
import { plainPage } from '@/shared/model/paged_async_value';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { notifierProvider } from '@/state';
import { getTrimmedPictureIdList, oldestTimeOf } from '../domain/feed_rules';
import { PagedPostsAsyncStateNotifier, type PostPage } from './paged_posts_state';

class TimelinePostsStateNotifier extends PagedPostsAsyncStateNotifier {
  protected override takesNewPost(): boolean {
    return true;
  }

  protected override async fetch(page: number): Promise<PostPage> {
    // One list serves both steps: its trimmed ids go into the request, and its full set of ids
    // filters the answer.
    const loaded = this.state.items;
    const batch = await this.feeds.getTimelinePosts(getTrimmedPictureIdList(loaded));
    // Logged before the answer is checked, so a second page that fails is counted too.
    if (page === 2) this.ref.read(amplitudeServiceProvider).logEvent('viewGallery', { Page: 2 });
    if (!batch.ok) return batch;
    // Only the last posts are excluded, so the service always returns some: a page without new ones
    // is the end.
    const known = new Set(loaded.map(({ pictureId }) => pictureId));
    return plainPage(success(batch.value.filter(({ pictureId }) => !known.has(pictureId))));
  }
}

/** The service's recommendations. The tab shell keeps them alive. */
export const timelinePostsProvider = notifierProvider(() => new TimelinePostsStateNotifier(), {
  name: 'timelinePostsProvider',
});

class FollowingPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  protected override async fetch(): Promise<PostPage> {
    return plainPage(await this.feeds.getFollowingTimeline(oldestTimeOf(this.state.items)));
  }
}

export const followingPostsProvider = notifierProvider(() => new FollowingPostsStateNotifier(), {
  name: 'followingPostsProvider',
});

class NewArrivedPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  protected override async fetch(page: number): Promise<PostPage> {
    // After a refresh, the state still holds the old cursor.
    const cursor = page === 1 ? undefined : this.state.nextCursorValue;
    const arrivals = await this.feeds.getNewArrivedTimeline(cursor);
    if (!arrivals.ok) return arrivals;
    const { posts, nextCursorValue } = arrivals.value;
    // The cursor alone tells whether more follows, whatever the number of posts in the page.
    return success({
      items: posts,
      hasNextPage: nextCursorValue !== undefined,
      nextCursorValue,
    });
  }
}

export const newArrivedPostsProvider = notifierProvider(() => new NewArrivedPostsStateNotifier(), {
  name: 'newArrivedPostsProvider',
});
