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
 * Saves the edit as the result, and closes the editor. A failure keeps all changes. If the editor
 * was closed meanwhile, nothing is saved.
 */
export async function saveEdit(
  context: BuildContext,
  ref: Ref,
  editor: Editor,
  picture: GeneratedImage,
): Promise<void> {
  const objects = currentPaintObjects(ref.read(editor.editImageUiStateProvider));
  await Promise.all(objects.filter((object) => object.kind === 'text').map(loadFont));
  // The bitmaps were freed when the editor was closed.
  if (!context.mounted) return;
  const png = await exportPicture(objects);
  if (!context.mounted) return;
  ref.read(amplitudeServiceProvider).logEvent('editPicture');
  const edited = await postEditedPicturePreview(ref, picture, png);
  const result = generatedPictureProvider(picture.pictureId);
  if (!context.mounted) {
    // The service stores one edit per picture, so the previous one has to be uploaded again.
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
