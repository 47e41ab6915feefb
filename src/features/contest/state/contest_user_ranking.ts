/*
 * Provides two things for a contest id: the ranking of its users as a paged list, and the rank of
 * the signed-in person. Both read the same repository but treat failure differently: the notifier
 * hands a failed result on as a value, while the second provider throws it, so that it becomes the
 * provider's error.
 */
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { asyncProvider, family, notifierProvider } from '@/state';
import { contestUserRankRepositoryProvider } from '../data/contest_user_rank_repository';
import type { ContestRankedUser } from '../domain/contest_ranking';

/** Shows only the first page. */
class ContestUserRankingStateNotifier extends PagedAsyncStateNotifier<ContestRankedUser> {
  constructor(private readonly contestId: string) {
    super();
  }

  protected override async fetch(page: number): Promise<Result<PageWithList<ContestRankedUser>>> {
    const repository = this.ref.read(contestUserRankRepositoryProvider);
    const users = await repository.getRankedUsers(this.contestId, page);
    // The repository returns a bare list, so it is wrapped as a page here. The false hasNextPage
    // is what ends the paging after one fetch.
    return users.ok ? success({ items: users.value, hasNextPage: false }) : users;
  }
}

export const contestUserRankingProvider = family((contestId: string) =>
  notifierProvider(() => new ContestUserRankingStateNotifier(contestId), {
    name: 'contestUserRankingProvider',
  }),
);

export const contestMyPointStateProvider = family((contestId: string) =>
  asyncProvider(
    async (ref) =>
      valueOrThrow(await ref.read(contestUserRankRepositoryProvider).getMyRank(contestId)),
    { name: 'contestMyPointStateProvider' },
  ),
);
