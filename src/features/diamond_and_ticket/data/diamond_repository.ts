/*
 * Fetches the balance from the service and hands it on as a Result, with the HTTP client supplied
 * by a provider.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { Diamond } from '../domain/diamond';
import { readDiamond } from './diamond_response';

class DiamondRepository {
  constructor(private readonly client: AppHttpClient) {}

  getDiamond(): Promise<Result<Diamond>> {
    // Reading the answer happens inside the callback too, so an answer that readDiamond rejects
    // takes the same path as a failed request.
    return resultOf(async () => {
      const requestBody = { is_ios: 'false' };
      const answer = await this.client.post('ticket/get/', {
        requestBody,
        enableJsonEncode: false,
      });
      return readDiamond(answer);
    });
  }
}

export const diamondRepositoryProvider = provider(
  (ref) => new DiamondRepository(ref.watch(appHttpClientProvider)),
  { name: 'diamondRepositoryProvider' },
);
