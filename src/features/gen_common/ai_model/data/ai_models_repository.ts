/*
 * Fetches the model catalogue over HTTP and hands it out as a `Result` of parsed models.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { jsonMap } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { AiModel } from '../domain/ai_model';
import { readAiModel } from './ai_model_response';

class AiModelsRepository {
  constructor(private readonly client: AppHttpClient) {}

  /** All models of the service, in its order. */
  getAiModels(): Promise<Result<readonly AiModel[]>> {
    return resultOf(async () => {
      const models = await this.client.get('v3/picture/ai-models/', { returnList: true });
      // Parsing happens inside the callback of `resultOf`, so one unreadable model fails the whole
      // request instead of silently dropping out of the list.
      return models.map((model) => readAiModel(jsonMap(model)));
    });
  }
}

export const aiModelsRepositoryProvider = provider(
  (ref) => new AiModelsRepository(ref.watch(appHttpClientProvider)),
  { name: 'aiModelsRepositoryProvider' },
);
