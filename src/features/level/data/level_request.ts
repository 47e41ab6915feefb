/*
 * Fetches the level with a single function that reads the HTTP client when it is called. The
 * result is partial, so callers have to supply what is missing: `LevelNotifier` lays it over the
 * level it already holds.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { integerAt, type JsonMap, numberAt, optionalNumberAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';
import type { Level } from '../domain/level';

export function requestLevel(ref: Ref): Promise<Result<Partial<Level>>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => readLevel(await client.get('level/check/')));
}

/** The level is still usable when the points are missing. */
function readLevel(json: JsonMap): Partial<Level> {
  const level = { current: numberAt(json, 'level'), acquired: integerAt(json, 'old_level') };
  const score = optionalNumberAt(json, 'score');
  const start = optionalNumberAt(json, 'necessary_previous_score');
  const end = optionalNumberAt(json, 'necessary_next_score');
  // The point keys are left out rather than set to undefined, since a spread of this object would
  // otherwise overwrite known points.
  if (score === undefined || start === undefined || end === undefined) return level;
  return {
    ...level,
    childScore: score - Math.round(start),
    motherScore: Math.round(end) - Math.round(start),
  };
}
