/*
 * Pages through the posts of a hashtag, latest or trending, with one notifier class and a provider
 * family for each order. A trending answer also carries the hashtag's counts. These go to a
 * provider of their own, keyed by the same name, so that they can be watched apart from the list.
 */
import { success } from '@/shared/domain/result';
import { plainPage } from '@/shared/model/paged_async_value';
import { family, notifierProvider, stateProvider } from '@/state';
import type { PostOrder } from '../data/post_feed_repository';
import type { HashtagDetail } from '../domain/hashtag_detail';
import { PagedPostsAsyncStateNotifier, type PostPage } from './paged_posts_state';

/** The counts of a hashtag, which come with each page of its trending posts. */
export const hashtagDetailProvider = family((_hashtagName: string) =>
  stateProvider((): HashtagDetail => ({ userCount: 0, pictureCount: 0 }), {
    name: 'hashtagDetailProvider',
  }),
);

class HashtagPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  constructor(
    private readonly hashtagName: string,
    private readonly order: PostOrder,
  ) {
    super();
  }

  protected override async fetch(page: number): Promise<PostPage> {
    const answer = await this.feeds.getHashTagPosts(this.hashtagName, page, this.order);
    if (!answer.ok) return answer;
    const { posts, detail } = answer.value;
    // An answer without `detail` keeps the counts of an earlier page, or the initial zeros. The
    // latest order never writes them, though both orders share the provider.
    if (this.order === 'trend' && detail !== undefined) {
      this.ref.notifier(hashtagDetailProvider(this.hashtagName)).set(detail);
    }
    return plainPage(success(posts));
  }
}

export const hashtagLatestPostsProvider = family((hashtagName: string) =>
  notifierProvider(() => new HashtagPostsStateNotifier(hashtagName, 'latest'), {
    name: 'hashtagLatestPostsProvider',
  }),
);

export const hashtagTrendPostsProvider = family((hashtagName: string) =>
  notifierProvider(() => new HashtagPostsStateNotifier(hashtagName, 'trend'), {
    name: 'hashtagTrendPostsProvider',
  }),
);
