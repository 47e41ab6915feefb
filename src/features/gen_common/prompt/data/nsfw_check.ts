import { type Result, resultOf } from '@/shared/domain/result';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { NsfwCheckResult, SensitivityLevel } from '../domain/nsfw_check_result';
import { readNsfwCheckResult, sensitivityCodes } from './nsfw_check_response';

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
