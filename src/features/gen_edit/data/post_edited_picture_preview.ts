import type { EditedPicture, GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { type Result, resultOf } from '@/shared/domain/result';
import { optionalTextAt, textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { encode } from '@/shared/utils/encode';
import type { Ref } from '@/state';

/** Uploads a PNG as the edit of a picture. */
export function postEditedPicturePreview(
  ref: Ref,
  { pictureId, previewImageUrl }: GeneratedImage,
  bytes: Blob,
): Promise<Result<EditedPicture>> {
  return resultOf(async () => {
    const image = await encode(bytes);
    const answer = await ref.read(appHttpClientProvider).post('picture/preview/', {
      requestBody: { picture_id: pictureId, i2i_path: previewImageUrl, image },
      enableJsonEncode: false,
    });
    const fullSize = textAt(answer, 's3');
    // All edits of a picture have the same addresses, so caches would return the previous one.
    const stamp = `?timestamp=${Date.now()}`;
    return {
      bytes,
      previewImageUrl: fullSize + stamp,
      compressedImageUrl: (optionalTextAt(answer, 'press_s3') || fullSize) + stamp,
    };
  });
}
