/*
 * Shows a two-entry sheet, album or camera, and sends the picked picture through the shared upload
 * into the image-to-image settings. The upload reports back in stages: the resized picture becomes
 * the base image and starts preprocessing, and a later URL fills the entry for the type `normal`.
 * Both stages are tied together by the base picture's URL.
 */
import { CameraIcon } from '@phosphor-icons/react/dist/csr/Camera';
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image';
import { uploadAndResizeImage } from '@/features/gen_common/upload/presentation/upload_and_resize_image';
import type { BuildContext } from '@/router';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import type { Ref } from '@/state';
import type { I2iInputProvider } from '../../state/i2i_input_notifier';
import { preprocessBaseImage } from '../preprocess_base_image';

/** Lets the user choose the source of the base picture, and uploads it. */
export function showPictureSourceSheet(
  context: BuildContext,
  ref: Ref,
  input: I2iInputProvider,
): void {
  const { buttonAlbum, buttonCamera } = context.l10n;
  const pick = (fromCamera: boolean) => () => void uploadBaseImage(context, ref, input, fromCamera);
  showAppListBottomSheet(context, [
    { icon: <ImageIcon weight="bold" />, label: buttonAlbum, onTap: pick(false) },
    { icon: <CameraIcon weight="bold" />, label: buttonCamera, onTap: pick(true) },
  ]);
}

function uploadBaseImage(
  context: BuildContext,
  ref: Ref,
  input: I2iInputProvider,
  fromCamera: boolean,
): Promise<void> {
  // Filled by `onResized` and read by the later callbacks, so a slow upload can only touch its own
  // picture, not one chosen after it.
  let baseUrl = '';
  return uploadAndResizeImage(context, ref, {
    fromCamera,
    onResized(picture) {
      // The base image must be in the settings before preprocessing starts, because
      // `preprocessBaseImage` reads it from there.
      baseUrl = picture.url;
      ref.notifier(input).updateBaseImage(picture);
      void preprocessBaseImage(context, ref, input);
    },
    onI2iSource: (url) =>
      ref.notifier(input).updateDerived(baseUrl, 'normal', { kind: 'ready', url }),
    // Otherwise the type `normal` would wait forever for its source copy.
    onFailed: () => ref.notifier(input).takeBackBaseImage(baseUrl),
  });
}
