import type { BuildContext } from '@/router';
import { type UploadOptions, uploadPicture } from '@/shared/data/upload_picture';
import type { Ref } from '@/state';
import { orErrorScreen } from '../or_error_screen';

/** Uploads a picture from the device and resolves with its address in the backend's storage. */
export function s3Converter(
  context: BuildContext,
  ref: Ref,
  file: File,
  options?: UploadOptions,
): Promise<string> {
  return orErrorScreen(context, uploadPicture(ref, file, options));
}
