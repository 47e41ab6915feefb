/*
 * Fetches the level through a repository object that gets its HTTP client from a provider.
 * `readLevel` turns the answer into a partial level, which lacks both point counts when one of
 * their sources is missing.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { integerAt, type JsonMap, numberAt, optionalNumberAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { Level } from '../domain/level';

class LevelRepository {
  constructor(private readonly client: AppHttpClient) {}

  getLevel(): Promise<Result<Partial<Level>>> {
    return resultOf(async () => readLevel(await this.client.get('level/check/')));
  }
}

/**
 * The client is watched, so a new client also brings a new repository.
 */
export const levelRepositoryProvider = provider(
  (ref) => new LevelRepository(ref.watch(appHttpClientProvider)),
  { name: 'levelRepositoryProvider' },
);

/** The level is still usable when the points are missing. */
function readLevel(json: JsonMap): Partial<Level> {
  const level = { current: numberAt(json, 'level'), acquired: integerAt(json, 'old_level') };
  const score = optionalNumberAt(json, 'score');
  const start = optionalNumberAt(json, 'necessary_previous_score');
  const end = optionalNumberAt(json, 'necessary_next_score');
  if (score === undefined || start === undefined || end === undefined) return level;
  // The bounds are rounded before subtracting. With a score of 130 between 100.4 and 200.5, the
  // bounds become 100 and 201, so the child score is 30 and the mother score 101.
  return {
    ...level,
    childScore: score - Math.round(start),
    motherScore: Math.round(end) - Math.round(start),
  };
}
