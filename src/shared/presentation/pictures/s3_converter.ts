import type { BuildContext } from '@/router';
import { type UploadOptions, uploadPicture } from '@/shared/data/upload_picture';
import type { Ref } from '@/state';
import { DirectRequestException, orErrorScreen } from '../or_error_screen';

/** Uploads a picture from the device and resolves with its address in the backend's storage. */
export async function s3Converter(
  context: BuildContext,
  ref: Ref,
  file: File,
  options?: UploadOptions,
): Promise<string> {
  const address = await orErrorScreen(context, uploadPicture(ref, file, options));
  if (address === undefined) throw new DirectRequestException(401);
  return address;
}
