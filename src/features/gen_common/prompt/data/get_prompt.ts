import { type Result, resultOf } from '@/shared/domain/result';
import { textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';

/** Requests a description of an uploaded picture, worded as a prompt. */
export function getPrompt(ref: Ref, pictureUrl: string): Promise<Result<string>> {
  return resultOf(async () => {
    const path = `v2/picture/get-image-to-prompt/?s3=${encodeURIComponent(pictureUrl)}`;
    return textAt(await ref.read(appHttpClientProvider).get(path), 'prompt');
  });
}
