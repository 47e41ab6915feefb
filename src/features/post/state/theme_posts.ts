/*
 * Pages through the posts of a theme by page number, latest or trending, with one notifier class
 * for both orders.
 */
import { plainPage } from '@/shared/model/paged_async_value';
import { family, notifierProvider } from '@/state';
import type { PostOrder } from '../data/post_feed_repository';
import type { Post } from '../domain/post';
import { PagedPostsAsyncStateNotifier, type PostPage } from './paged_posts_state';

class ThemePostsStateNotifier extends PagedPostsAsyncStateNotifier {
  constructor(
    private readonly themeId: string,
    private readonly order: PostOrder,
  ) {
    super();
  }

  protected override takesNewPost({ themeId }: Post): boolean {
    // The order plays no part here, so a new post goes to the top of both the latest and the
    // trending list. A post with theme '1' enters the feeds of '1' and stays out of those of '2'.
    return themeId === this.themeId;
  }

  protected override async fetch(page: number): Promise<PostPage> {
    return plainPage(await this.feeds.getThemePostsV2(this.themeId, page, this.order));
  }
}

export const latestThemePostsProvider = family((themeId: string) =>
  notifierProvider(() => new ThemePostsStateNotifier(themeId, 'latest'), {
    name: 'latestThemePostsProvider',
  }),
);

export const trendThemePostsProvider = family((themeId: string) =>
  notifierProvider(() => new ThemePostsStateNotifier(themeId, 'trend'), {
    name: 'trendThemePostsProvider',
  }),
);
