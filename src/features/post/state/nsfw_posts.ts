import { notifierProvider } from '@/state';
import { oldestTimeOf } from '../domain/feed_rules';
import { PagedPostsAsyncStateNotifier, type PostPage, plainPage } from './paged_posts_state';

class NsfwPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  protected override async fetch(page: number): Promise<PostPage> {
    return plainPage(page, await this.feeds.getNsfwPosts(oldestTimeOf(this.state.items)));
  }
}

/** For the staff: the posts that were removed for breaking the rules. */
export const nsfwPostsProvider = notifierProvider(() => new NsfwPostsStateNotifier(), {
  name: 'nsfwPostsProvider',
});
