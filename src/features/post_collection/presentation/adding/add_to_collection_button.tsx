/*
 * Draws an icon button that opens the sheet of collections for one post; the request to add the
 * post is sent from that sheet, not from here.
 */
import { FolderSimplePlusIcon } from '@phosphor-icons/react/dist/csr/FolderSimplePlus';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { showAddPostToCollectionBottomSheet } from './add_post_to_collection_sheet';

/** Lets the user choose a collection for a post. */
export function AddToCollectionButton({ pictureId }: { readonly pictureId: string }) {
  // Taken while rendering, as a hook can't be called from the press handler.
  const context = useBuildContext();
  return (
    <AppIconButton
      icon={<FolderSimplePlusIcon />}
      label={useL10n().addThisPostToCollection}
      onPressed={() => showAddPostToCollectionBottomSheet(context, pictureId)}
    />
  );
}
