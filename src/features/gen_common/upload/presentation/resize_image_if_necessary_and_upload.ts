import { withDecodedPicture } from '@/platform/picture_codec';
import type { BuildContext } from '@/router';
import { fetchPicture } from '@/shared/data/fetch_picture';
import { s3Converter } from '@/shared/presentation/pictures/s3_converter';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { ShownException } from '@/shared/presentation/use_failure_report';
import type { Ref } from '@/state';
import { isEarlyModel } from '../../ai_model/domain/ai_model';
import { cappedSizeOf, inWholeBlocks, type UploadedPicture } from '../domain/upload_sizes';
import { smallerCopiesProvider } from '../state/smaller_copies';

/** Uploads a smaller copy of the picture if this model needs one. Reports a failure, and throws. */
export async function resizeImageIfNecessaryAndUpload(
  context: BuildContext,
  ref: Ref,
  source: UploadedPicture,
  modelId: number,
): Promise<UploadedPicture> {
  if (!isEarlyModel(modelId)) return source;
  const copies = ref.read(smallerCopiesProvider);
  try {
    const copy = copies.get(source.url) ?? (await smallerCopy(context, ref, source));
    copies.set(source.url, copy);
    return copy;
  } catch (error) {
    if (context.mounted) {
      showToast(context, ref, context.l10n.error, { type: 'error', position: 'top' });
    }
    throw new ShownException(error);
  }
}

async function smallerCopy(
  context: BuildContext,
  ref: Ref,
  { url }: UploadedPicture,
): Promise<UploadedPicture> {
  return withDecodedPicture(await fetchPicture(url), async (picture) => {
    const size = cappedSizeOf(picture.size);
    if (size === undefined) return { url, size: inWholeBlocks(picture.size) };
    const copy = new File([await picture.toJpeg(size)], 'resized_image.jpg');
    if (!context.mounted) throw new Error('コンテキストが無効です');
    return { url: await s3Converter(context, ref, copy), size };
  });
}
