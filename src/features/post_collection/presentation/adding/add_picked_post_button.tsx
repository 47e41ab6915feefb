/*
 * Draws a full-width button that passes its post and collection to addAndClose, which sends the
 * request and closes the surrounding page once it succeeds.
 */
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { useProviderRef } from '@/state/react';
import { addAndClose } from './add_and_close';

/**
 * Both ids are settled before the button appears, so a press needs no further choice.
 */
interface Props {
  readonly postCollectionId: string;
  readonly pictureId: string;
}

/** Shown under a post that was opened to be picked for a collection. */
export function AddPickedPostButton({ postCollectionId, pictureId }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <AppElevatedButton
      width="100%"
      text={useL10n().buttonAddPostToCollection}
      onPressed={() => addAndClose(context, ref, postCollectionId, pictureId)}
    />
  );
}
