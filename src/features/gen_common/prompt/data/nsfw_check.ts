/*
 * Asks the service whether a prompt holds a sensitive word. The repository turns the level into
 * its numeric code, posts it with the prompt, and converts the answer's code back into a level for
 * the result.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { type JsonMap, optionalIntegerAt, optionalTextAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { NsfwCheckResult, SensitivityLevel } from '../domain/nsfw_check_result';

/**
 * Used in both directions, so a changed number affects the request and the reading of the answer
 * alike.
 */
const sensitivityCodes: Readonly<Record<SensitivityLevel, number>> = { strong: 1, weak: 2 };

class NsfwCheckRepository {
  constructor(private readonly client: AppHttpClient) {}

  nsfwCheck(prompt: string, level: SensitivityLevel): Promise<Result<NsfwCheckResult>> {
    return resultOf(async () => {
      const requestBody = { prompt, sensitivity_level: sensitivityCodes[level] };
      return readNsfwCheckResult(await this.client.post('nsfw_check/', { requestBody }));
    });
  }
}

export const nsfwCheckRepositoryProvider = provider(
  (ref) => new NsfwCheckRepository(ref.watch(appHttpClientProvider)),
  { name: 'nsfwCheckRepositoryProvider' },
);

function readNsfwCheckResult(json: JsonMap): NsfwCheckResult {
  // A missing code stays undefined and is not taken for a level.
  const code = optionalIntegerAt(json, 'sensitivity_level');
  return {
    ngWord: optionalTextAt(json, 'ng_word'),
    sensitivityLevel: code === undefined ? undefined : sensitivityLevelFrom(code),
  };
}

function sensitivityLevelFrom(code: number): SensitivityLevel {
  // Any code but 2 reads as strong, so an unknown 3 is treated as strictly as 1.
  return code === sensitivityCodes.weak ? 'weak' : 'strong';
}
