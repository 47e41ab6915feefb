import type { BuildContext } from '@/router';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import type { Ref } from '@/state';
import { addPostToCollection } from '../../state/adding_posts';

/** Adds a post to a collection, and closes the page or sheet on which it was chosen. */
export function addAndClose(
  context: BuildContext,
  ref: Ref,
  postCollectionId: string,
  pictureId: string,
): Promise<void> {
  return appAsyncAction(context, ref, addPostToCollection(ref, postCollectionId, pictureId), {
    successMessage: context.l10n.postAddedToCollection,
    onSuccess: () => context.close(),
  });
}
