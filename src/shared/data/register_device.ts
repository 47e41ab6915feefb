import { textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';

/** Resolves with the device's id. The backend creates one for a device without an id. */
export async function registerDevice(
  ref: Ref,
  deviceId: string | undefined,
  language: string,
): Promise<string> {
  const client = ref.read(appHttpClientProvider);
  const answer = await client.put('user/initial/', { device_id: deviceId ?? null, language });
  return textAt(answer, 'device_id');
}
