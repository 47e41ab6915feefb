import { type Result, resultOf } from '@/shared/domain/result';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';

export function requestInviteReward(ref: Ref, missionId: number): Promise<Result<void>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => {
    await client.post(`invite/missions/${missionId}/receive/`, { requestBody: {} });
  });
}
