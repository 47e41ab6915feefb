import { type Result, resultOf } from '@/shared/domain/result';
import { integerAt, type JsonMap, numberAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { Level } from '../domain/level';

export class LevelRepository {
  constructor(private readonly client: AppHttpClient) {}

  getLevel(): Promise<Result<Level>> {
    return resultOf(async () => readLevel(await this.client.get('level/check/')));
  }
}

export const levelRepositoryProvider = provider(
  (ref) => new LevelRepository(ref.watch(appHttpClientProvider)),
  { name: 'levelRepositoryProvider' },
);

function readLevel(json: JsonMap): Level {
  const start = Math.round(numberAt(json, 'necessary_previous_score'));
  const end = Math.round(numberAt(json, 'necessary_next_score'));
  return {
    current: numberAt(json, 'level'),
    acquired: integerAt(json, 'old_level'),
    childScore: integerAt(json, 'score') - start,
    motherScore: end - start,
  };
}
