import {
  PagedPostsAsyncStateNotifier,
  type PostPage,
  plainPage,
} from '@/features/post/state/paged_posts_state';
import { Listeners } from '@/platform/listeners';
import { AppException } from '@/shared/domain/app_exception';
import { failure, success } from '@/shared/domain/result';
import type { DirectOutcome } from '@/shared/network/direct_outcome';
import { family, notifierProvider, provider } from '@/state';
import { requestPictureSearch } from '../data/search_requests';

type Refusal = Extract<DirectOutcome<never>, { kind: 'failed' }>;

/** Refused searches for these words, to show on the error screen. */
export const onPictureSearchRefusedProvider = family((_words: string) =>
  provider(() => new Listeners<Refusal>(), { name: 'onPictureSearchRefusedProvider' }),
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
    const outcome = await requestPictureSearch(this.ref, this.words, page);
    if (outcome.kind === 'answered') return plainPage(page, success(outcome.value));
    if (outcome.kind === 'failed') refusals.emit(outcome);
    return failure(AppException.fromRawException(`Picture search: ${outcome.kind}`));
  }
}

export const foundPostsProvider = family((words: string) =>
  notifierProvider(() => new FoundPostsNotifier(words), { name: 'foundPostsProvider' }),
);
