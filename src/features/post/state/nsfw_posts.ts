import { plainPage } from '@/shared/model/paged_async_value';
import { notifierProvider } from '@/state';
import { oldestTimeOf } from '../domain/feed_rules';
import { PagedPostsAsyncStateNotifier, type PostPage } from './paged_posts_state';

class NsfwPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  protected override async fetch(): Promise<PostPage> {
    return plainPage(await this.feeds.getNsfwPosts(oldestTimeOf(this.state.items)));
  }
}

/** For the staff: the posts that were removed for breaking the rules. */
export const nsfwPostsProvider = notifierProvider(() => new NsfwPostsStateNotifier(), {
  name: 'nsfwPostsProvider',
});
