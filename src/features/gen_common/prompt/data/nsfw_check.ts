import { type Result, resultOf } from '@/shared/domain/result';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider, type Ref } from '@/state';
import type { NsfwCheckResult, SensitivityLevel } from '../domain/nsfw_check_result';
import { readNsfwCheckResult, sensitivityCodes } from './nsfw_check_response';

export class NsfwCheckRepository {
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

/** Looks for sensitive words. Throws when the service can't say. */
export async function checkNSFWWord(
  ref: Ref,
  text: string,
  level: SensitivityLevel,
): Promise<NsfwCheckResult> {
  const result = await ref.read(nsfwCheckRepositoryProvider).nsfwCheck(text, level);
  if (!result.ok) throw result.error;
  return result.value;
}
