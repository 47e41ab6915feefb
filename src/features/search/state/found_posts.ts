import {
  PagedPostsAsyncStateNotifier,
  type PostPage,
} from '@/features/post/state/paged_posts_state';
import { plainPage } from '@/shared/model/paged_async_value';
import { family, notifierProvider } from '@/state';
import { requestPictureSearch } from '../data/search_requests';

class FoundPostsNotifier extends PagedPostsAsyncStateNotifier {
  constructor(private readonly words: string) {
    super();
  }

  /** A new post only appears in the next search. Defined so that deleted posts are removed. */
  protected override takesNewPost(): boolean {
    return false;
  }

  protected override async fetch(page: number): Promise<PostPage> {
    return plainPage(await requestPictureSearch(this.ref, this.words, page));
  }
}

export const foundPostsProvider = family((words: string) =>
  notifierProvider(() => new FoundPostsNotifier(words), { name: 'foundPostsProvider' }),
);
