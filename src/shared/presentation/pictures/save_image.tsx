import { savePicture } from '@/platform/files';
import type { BuildContext } from '@/router';
import { fetchPicture, fetchStoredPicture } from '@/shared/data/fetch_picture';
import type { Ref } from '@/state';
import { AppTwoChoiceDialog } from '../dialogs/app_two_choice_dialog';
import { RequestPermissionDialog } from '../dialogs/request_permission_dialog';
import { showAppDialog } from '../dialogs/show_app_dialog';
import type { ToastPlacement } from '../toasts/app_toast';
import { showToast } from '../toasts/show_toast';
import { pngOf } from './png_of';

type Position = ToastPlacement['position'];

/** Saves a stored picture to the device and shows the outcome. */
export async function saveImage(context: BuildContext, ref: Ref, url: string): Promise<void> {
  const { origin, pathname } = new URL(url);
  const loading = fetchStoredPicture(origin + pathname).then(withoutWebp);
  await saveIllustration(context, ref, loading, 'top');
}

/** Saves a picture that is on the screen as a PNG, given its bytes or its `src`. */
export function downloadImageWidget(
  context: BuildContext,
  ref: Ref,
  image: Blob | string,
): Promise<void> {
  const loading = typeof image === 'string' ? fetchPicture(image).then(pngOf) : pngOf(image);
  return saveIllustration(context, ref, loading, 'bottom');
}

/** Saves any picture that the client has drawn itself, not only QR codes. */
export function qrCodeSave(
  context: BuildContext,
  ref: Ref,
  picture: Blob,
  message: string,
): Promise<void> {
  return store(context, ref, picture, message, 'top');
}

async function saveIllustration(
  context: BuildContext,
  ref: Ref,
  loading: Promise<Blob>,
  errorPosition: Position,
): Promise<void> {
  const { downloadIllust, errorOccurred } = context.l10n;
  const picture = await loading.catch((error) => console.debug(`Nothing to save: ${error}`));
  if (picture) await store(context, ref, picture, downloadIllust, 'bottom');
  else if (context.mounted) {
    showToast(context, ref, errorOccurred, { type: 'error', position: errorPosition });
  }
}

async function store(
  context: BuildContext,
  ref: Ref,
  picture: Blob,
  message: string,
  position: Position,
): Promise<void> {
  try {
    const isSaved = await saveOrOffer(context, picture);
    if (isSaved && context.mounted) showToast(context, ref, message, { position });
  } catch (error) {
    console.debug(`The gallery refused a picture: ${error}`);
    showAppDialog(context, () => <RequestPermissionDialog />);
  }
}

/** Not every gallery supports WebP. */
export async function withoutWebp(picture: Blob): Promise<Blob> {
  return picture.type === 'image/webp' ? pngOf(picture) : picture;
}

/** Resolves with whether it is certain that the picture was saved. Only then tell its user. */
export async function saveOrOffer(context: BuildContext, picture: Blob): Promise<boolean> {
  const name = fileNameOf(picture);
  const save = () => savePicture(picture, name);
  try {
    return (await save()) !== 'offered';
  } catch (error) {
    if (!(error instanceof DOMException)) throw error;
    // A share sheet opens only shortly after a tap, and the picture may have taken longer.
    showAppDialog(context, (dialog) => (
      <AppTwoChoiceDialog
        title={dialog.l10n.save}
        confirmText={dialog.l10n.save}
        onConfirm={() => {
          dialog.close();
          return save();
        }}
      />
    ));
    return false;
  }
}

function fileNameOf({ type }: Blob): string {
  const extension = type === 'image/jpeg' ? 'jpg' : type.replace('image/', '');
  return `velmora_${Date.now()}.${extension}`;
}
