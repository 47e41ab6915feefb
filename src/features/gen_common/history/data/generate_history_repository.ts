import { type Result, resultOf, valueOrThrow } from '@/shared/domain/result';
import { jsonMap, listAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { GenerateHistory } from '../domain/generate_history';
import { readGenerateHistory } from './generate_history_response';

class GenerateHistoryRepository {
  /** The ids of the pictures that this client knows of. */
  readonly known = new Set<string>();
  /** Whether the history has been read: only new pictures are then unknown. */
  hasRead = false;

  constructor(private readonly client: AppHttpClient) {}

  getGenerateHistories(page: number): Promise<Result<readonly GenerateHistory[]>> {
    return resultOf(async () => {
      const answer = await this.client.get(`v2/picture/picture-create-histories/?page=${page}`);
      const entries = listAt(answer, 'results', (entry) => readGenerateHistory(jsonMap(entry)));
      for (const { pictureId } of entries) this.known.add(pictureId);
      this.hasRead = true;
      return entries;
    });
  }

  /** Searches page by page, as a single entry can't be requested. Throws if a page can't be read. */
  async findGenerateHistory(pictureId: string): Promise<GenerateHistory | undefined> {
    for (let page = 1; ; page++) {
      const entries = valueOrThrow(await this.getGenerateHistories(page));
      if (entries.length === 0) return undefined;
      const found = entries.find((entry) => entry.pictureId === pictureId);
      if (found !== undefined) return found;
    }
  }
}

export const generateHistoryRepositoryProvider = provider(
  (ref) => new GenerateHistoryRepository(ref.watch(appHttpClientProvider)),
  { name: 'generateHistoryRepositoryProvider', keepAlive: true },
);
