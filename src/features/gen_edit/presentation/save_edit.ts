import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { generatedPictureProvider } from '@/features/gen_common/state/generated_picture';
import type { BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { postEditedPicturePreview } from '../data/post_edited_picture_preview';
import { currentPaintObjects } from '../domain/edit_history';
import { editImageUiStateProvider } from '../state/edit_image_ui_state';
import { exportPicture } from './painting/render';

/** Makes the edit the result, and closes the editor. After a failure all the work is still there. */
export async function saveEdit(
  context: BuildContext,
  ref: Ref,
  picture: GeneratedImage,
): Promise<void> {
  const png = await exportPicture(currentPaintObjects(ref.read(editImageUiStateProvider)));
  if (!context.mounted) return;
  ref.read(amplitudeServiceProvider).logEvent('editPicture');
  const edited = await postEditedPicturePreview(ref, picture, png);
  if (edited.ok) {
    ref.notifier(generatedPictureProvider(picture.pictureId)).updateToEditedPicture(edited.value);
    context.close();
  } else if (context.mounted) {
    showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
  }
}
