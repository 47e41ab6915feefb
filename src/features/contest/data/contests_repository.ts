import { type Result, resultOf } from '@/shared/domain/result';
import { type JsonMap, jsonMap, textAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { parseDate } from '@/shared/utils/dates';
import { provider } from '@/state';
import type { ContestData } from '../domain/contest_data';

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

function readContestData(json: JsonMap): ContestData {
  const dateAt = (key: string) => parseDate(textAt(json, key));
  return {
    id: textAt(json, 'id'),
    startDate: dateAt('start_date'),
    endDate: dateAt('end_date'),
    entryStartDate: dateAt('entry_start_date'),
    entryEndDate: dateAt('entry_end_date'),
    displayStartDate: dateAt('display_start_date'),
    displayEndDate: dateAt('display_end_date'),
  };
}
