import { type Result, resultOf } from '@/shared/domain/result';
import { jsonMap, listAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { ContestMyPoint, ContestRankedUser } from '../domain/contest_ranking';
import { readContestMyPoint, readContestRankedUser } from './contest_ranking_response';

class ContestUserRankRepository {
  constructor(private readonly client: AppHttpClient) {}

  getRankedUsers(contestId: string, page: number): Promise<Result<readonly ContestRankedUser[]>> {
    return resultOf(async () => {
      const answer = await this.#get(contestId, `user_ranking/?page=${page}`);
      return listAt(answer, 'results', (row) => readContestRankedUser(jsonMap(row)));
    });
  }

  getMyRank(contestId: string): Promise<Result<ContestMyPoint>> {
    return resultOf(async () => readContestMyPoint(await this.#get(contestId, 'my_ranking/')));
  }

  #get(contestId: string, path: string) {
    return this.client.get(`contest/contests/${encodeURIComponent(contestId)}/${path}`);
  }
}

export const contestUserRankRepositoryProvider = provider(
  (ref) => new ContestUserRankRepository(ref.watch(appHttpClientProvider)),
  { name: 'contestUserRankRepositoryProvider' },
);
