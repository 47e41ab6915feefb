import { type Result, resultOf } from '@/shared/domain/result';
import { jsonMap } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { ContestData } from '../domain/contest_data';
import { readContestData } from './contest_response';

class ContestsRepository {
  constructor(private readonly client: AppHttpClient) {}

  getActiveContests(): Promise<Result<readonly ContestData[]>> {
    return this.#contests('contest/contests/active_contests/');
  }

  getAllContests(): Promise<Result<readonly ContestData[]>> {
    return this.#contests('contest/contests/all_contests/');
  }

  #contests(path: string): Promise<Result<readonly ContestData[]>> {
    return resultOf(async () => {
      const contests = await this.client.get(path, { returnList: true });
      return contests.map((contest) => readContestData(jsonMap(contest)));
    });
  }
}

export const contestsRepositoryProvider = provider(
  (ref) => new ContestsRepository(ref.watch(appHttpClientProvider)),
  { name: 'contestsRepositoryProvider' },
);
