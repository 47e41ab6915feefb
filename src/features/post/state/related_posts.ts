/*
 * Fits a single unpaged answer into the paged feed. The opening step only claims that more
 * follows; the next one asks the service, and either ends the feed or returns the error, after
 * which it can be tried again.
 */
import { success } from '@/shared/domain/result';
import { family, notifierProvider } from '@/state';
import { PagedPostsAsyncStateNotifier, type PostPage } from './paged_posts_state';

/** A single batch, after an empty first page, so that it is fetched only when scrolled to. */
class RelatedPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  constructor(private readonly pictureId: string) {
    super();
  }

  protected override async fetch(page: number): Promise<PostPage> {
    if (page === 1) return success({ items: [], hasNextPage: true });
    // The empty first page counts as loaded, so the loading state is set here, before the one real
    // request.
    this.state = { ...this.state, fetchStatus: { kind: 'loading' } };
    const posts = await this.feeds.getRelatedPosts(this.pictureId);
    return posts.ok ? success({ items: posts.value, hasNextPage: false }) : posts;
  }
}

export const relatedPostsProvider = family((pictureId: string) =>
  notifierProvider(() => new RelatedPostsStateNotifier(pictureId), {
    name: 'relatedPostsProvider',
  }),
);
