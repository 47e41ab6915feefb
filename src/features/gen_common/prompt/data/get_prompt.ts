import { resultOf } from '@/shared/domain/result';
import { textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';

/** Has the service describe an uploaded picture in the words of a prompt. */
export async function getPrompt(ref: Ref, pictureUrl: string): Promise<string> {
  const result = await resultOf(async () => {
    const path = `v2/picture/get-image-to-prompt/?s3=${encodeURIComponent(pictureUrl)}`;
    return textAt(await ref.read(appHttpClientProvider).get(path), 'prompt');
  });
  if (!result.ok) throw result.error;
  return result.value;
}
