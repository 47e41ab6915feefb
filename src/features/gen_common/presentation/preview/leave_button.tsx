/*
 * Picks the way out of a picture screen. For a new picture a press opens a finish dialog, which
 * gets the context of this screen; for one from the history it is a return button that asks for
 * confirmation if there are edits to lose.
 */
import { useBuildContext } from '@/router';
import { ReturnButton } from '@/shared/presentation/buttons/return_button';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { useProviderRef, useWatch } from '@/state/react';
import type { GeneratedImage } from '../../domain/generated_image';
import { generateHistoriesProvider } from '../../history/state/generate_histories';
import { generatedPictureProvider } from '../../state/generated_picture';
import { GenerateFinishDialog } from './generate_finish_dialog';
import { PostCancelButton } from './post_cancel_button';

const colorDesign = { iconColor: 'var(--strong)', backgroundColor: 'transparent' };

interface Props {
  readonly picture: GeneratedImage;
  readonly isHistory: boolean;
}

/** Back to the history, or away from a new picture that is not posted yet. */
export function LeaveButton({ picture, isHistory }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  // The watch has to stay on the left of ||. On the right it would be skipped for an edited
  // picture, and React needs the same hooks in each render.
  const hasEdits = useWatch(generateHistoriesProvider, hasEditedEntry) || picture.isEdit;
  if (!isHistory) {
    const ask = () => void showAppDialog(context, () => <GenerateFinishDialog screen={context} />);
    return <PostCancelButton iconSize={24} isEdited={picture.isEdit} onCancel={ask} />;
  }
  return (
    <ReturnButton
      colorDesign={colorDesign}
      needsConfirmation={hasEdits}
      onDiscard={() => {
        // hasEdits draws on two sources, so a discard handles both: the state kept for this
        // picture and the history list.
        ref.notifier(generatedPictureProvider(picture.pictureId)).updateToResetEdit();
        ref.invalidate(generateHistoriesProvider);
      }}
    />
  );
}

/**
 * Kept outside the component, so useWatch gets the same function in each render.
 */
function hasEditedEntry({ items }: { readonly items: readonly { readonly isEdited: boolean }[] }) {
  return items.some(({ isEdited }) => isEdited);
}
