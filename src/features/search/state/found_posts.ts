import {
  PagedPostsAsyncStateNotifier,
  type PostPage,
  plainPage,
} from '@/features/post/state/paged_posts_state';
import { Listeners } from '@/platform/listeners';
import type { Result } from '@/shared/domain/result';
import { family, notifierProvider, provider } from '@/state';
import { requestPictureSearch } from '../data/search_requests';

/** Failed searches for these words, to show on the error screen. */
export const onPictureSearchRefusedProvider = family((_words: string) =>
  provider(() => new Listeners<Result<never>>(), { name: 'onPictureSearchRefusedProvider' }),
);

class FoundPostsNotifier extends PagedPostsAsyncStateNotifier {
  constructor(private readonly words: string) {
    super();
  }

  /** A new post only appears in the next search. Defined so that deleted posts are removed. */
  protected override takesNewPost(): boolean {
    return false;
  }

  protected override async fetch(page: number): Promise<PostPage> {
    const refusals = this.ref.watch(onPictureSearchRefusedProvider(this.words));
    const posts = await requestPictureSearch(this.ref, this.words, page);
    if (!posts.ok) refusals.emit(posts);
    return plainPage(page, posts);
  }
}

export const foundPostsProvider = family((words: string) =>
  notifierProvider(() => new FoundPostsNotifier(words), { name: 'foundPostsProvider' }),
);
