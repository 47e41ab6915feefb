import { readEmblemDetail } from '@/features/profile/data/emblem_response';
import type { EmblemDetail, EmblemHolder } from '@/features/profile/domain/emblem';
import { type Result, resultOf } from '@/shared/domain/result';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';

class EmblemDetailsRepository {
  constructor(private readonly client: AppHttpClient) {}

  getContestEmblems(emblemId: number, holder: EmblemHolder): Promise<Result<EmblemDetail>> {
    const selector =
      holder.type === 'picture'
        ? `picture_id=${encodeURIComponent(holder.pictureId)}`
        : `username=${encodeURIComponent(holder.username)}`;
    const path = `level/emblems/${emblemId}/emblem_detail/?${selector}`;
    return resultOf(async () => readEmblemDetail(await this.client.get(path)));
  }
}

export const emblemDetailsRepositoryProvider = provider(
  (ref) => new EmblemDetailsRepository(ref.watch(appHttpClientProvider)),
  { name: 'emblemDetailsRepositoryProvider' },
);
