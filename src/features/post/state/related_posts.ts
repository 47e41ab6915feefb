import { success } from '@/shared/domain/result';
import { family, notifierProvider } from '@/state';
import { PagedPostsAsyncStateNotifier, type PostPage } from './paged_posts_state';

/** A single batch, after an empty first page, so that it is fetched only when scrolled to. */
class RelatedPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  constructor(private readonly pictureId: string) {
    super();
  }

  protected override async fetch(page: number): Promise<PostPage> {
    if (page === 1) return success({ items: [], nextPage: 2, hasNextPage: true, totalCount: 0 });
    this.state = { ...this.state, fetchStatus: { kind: 'loading' } };
    const posts = await this.feeds.getRelatedPosts(this.pictureId);
    if (!posts.ok) return posts;
    const items = posts.value;
    return success({ items, nextPage: page + 1, hasNextPage: false, totalCount: items.length });
  }
}

export const relatedPostsProvider = family((pictureId: string) =>
  notifierProvider(() => new RelatedPostsStateNotifier(pictureId), {
    name: 'relatedPostsProvider',
  }),
);
