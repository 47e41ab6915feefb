import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { editedEntriesProvider } from '@/features/gen_common/history/state/edited_entries';
import { generateHistoriesProvider } from '@/features/gen_common/history/state/generate_histories';
import { PostCancelButton } from '@/features/gen_common/presentation/post_cancel_button';
import { generatedPictureProvider } from '@/features/gen_common/state/generated_picture';
import { useBuildContext } from '@/router';
import { ReturnButton } from '@/shared/presentation/buttons/return_button';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { useProviderRef, useWatch } from '@/state/react';
import { GenerateFinishDialog } from './generate_finish_dialog';

const colorDesign = { iconColor: 'var(--strong)', backgroundColor: 'transparent' };

interface Props {
  readonly picture: GeneratedImage;
  readonly isHistory: boolean;
}

/** Goes back to the history, or leaves a new picture that isn't posted yet. */
export function LeaveButton({ picture, isHistory }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const edited = useWatch(editedEntriesProvider);

  // A card in the history may outlive this screen, and keep the picture's state alive.
  const resetEdit = (pictureId: string) =>
    ref.notifier(generatedPictureProvider(pictureId)).updateToResetEdit();

  if (!isHistory) {
    const leave = () => {
      resetEdit(picture.pictureId);
      context.router.popToRoot();
    };
    const ask = () => void showAppDialog(context, () => <GenerateFinishDialog onLeave={leave} />);
    return <PostCancelButton iconSize={24} isEdited={picture.isEdit} onCancel={ask} />;
  }
  return (
    <ReturnButton
      colorDesign={colorDesign}
      needsConfirmation={picture.isEdit || edited.length > 0}
      onDiscard={() => {
        for (const pictureId of [picture.pictureId, ...edited]) resetEdit(pictureId);
        ref.invalidate(generateHistoriesProvider);
      }}
    />
  );
}
