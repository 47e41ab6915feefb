import { success } from '@/shared/domain/result';
import { plainPage } from '@/shared/model/paged_async_value';
import { isNotFound } from '@/shared/network/network_exception';
import { notifierProvider } from '@/state';
import { PagedPostsAsyncStateNotifier, type PostPage } from './paged_posts_state';

class LikedPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  protected override async fetch(page: number): Promise<PostPage> {
    const posts = await this.feeds.getLikedPosts(page);
    // The service may refuse a page past the end. A failed first page, though, is a failure.
    const isEnd = !posts.ok && (page > 1 || isNotFound(posts.error));
    return plainPage(isEnd ? success([]) : posts);
  }
}

export const likedPostsProvider = notifierProvider(() => new LikedPostsStateNotifier(), {
  name: 'likedPostsProvider',
});
