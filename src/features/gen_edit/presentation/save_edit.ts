import { pictureOrUndefined } from '@/features/gen_common/domain/generate_picture_state';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { generatedPictureProvider } from '@/features/gen_common/state/generated_picture';
import type { BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { postEditedPicturePreview } from '../data/post_edited_picture_preview';
import { currentPaintObjects } from '../domain/edit_history';
import type { Editor } from '../state/editor';
import { loadFont } from './painting/load_font';
import { exportPicture } from './painting/render';

/**
 * Makes the edit the result, and closes the editor. After a failure all the work is still there, and
 * nothing comes of it once somebody has left without saving.
 */
export async function saveEdit(
  context: BuildContext,
  ref: Ref,
  editor: Editor,
  picture: GeneratedImage,
): Promise<void> {
  const objects = currentPaintObjects(ref.read(editor.editImageUiStateProvider));
  await Promise.all(objects.filter((object) => object.kind === 'text').map(loadFont));
  // The bitmaps went with the editor.
  if (!context.mounted) return;
  const png = await exportPicture(objects);
  if (!context.mounted) return;
  ref.read(amplitudeServiceProvider).logEvent('editPicture');
  const edited = await postEditedPicturePreview(ref, picture, png);
  const result = generatedPictureProvider(picture.pictureId);
  if (!context.mounted) {
    // The service holds one edit of a picture, so the one that was saved before must replace this.
    const saved = ref.read(result);
    const { bytes } = (saved && pictureOrUndefined(saved)) ?? {};
    if (bytes) await postEditedPicturePreview(ref, picture, bytes);
  } else if (edited.ok) {
    ref.notifier(result).updateToEditedPicture(edited.value);
    context.close();
  } else {
    showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
  }
}
