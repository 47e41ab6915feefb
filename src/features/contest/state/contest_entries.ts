import {
  PagedPostsAsyncStateNotifier,
  type PostFeedProvider,
  type PostPage,
} from '@/features/post/state/paged_posts_state';
import { plainPage } from '@/shared/model/paged_async_value';
import type { ContestPlace } from '@/shared/services/analytics/place';
import { family, notifierProvider } from '@/state';
import { contestEntryRepositoryProvider } from '../data/contest_entry_repository';
import type { ContestRankingSortOrder } from '../domain/contest_ranking';

const orderAt: Readonly<Record<ContestPlace, ContestRankingSortOrder>> = {
  contest24hRanking: 'last6h',
  contestNewest: 'newest',
  contestTotalRanking: 'total',
};

class ContestEntries extends PagedPostsAsyncStateNotifier {
  constructor(
    private readonly contestId: string,
    private readonly order: ContestRankingSortOrder,
  ) {
    super();
  }

  /** A new entry is not put first, as the service ranks them. A deleted post is removed at once. */
  protected override takesNewPost(): boolean {
    return false;
  }

  protected override async fetch(page: number): Promise<PostPage> {
    const repository = this.ref.read(contestEntryRepositoryProvider);
    return plainPage(await repository.getRankedPictures(this.contestId, page, this.order));
  }
}

export interface ContestList {
  readonly contestId: string;
  readonly place: ContestPlace;
}

/** A contest's entries in one order. The grid and the viewer opened from it share its pages. */
export const contestEntriesProvider = family(
  ({ contestId, place }: ContestList): PostFeedProvider =>
    notifierProvider(() => new ContestEntries(contestId, orderAt[place]), {
      name: 'contestEntriesProvider',
    }),
);
