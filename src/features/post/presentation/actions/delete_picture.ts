/*
 * Asks the service to delete a post, then announces its id on the deletion stream. A failed
 * request throws before the announcement, so no listener hears of a deletion that didn't happen.
 */
import type { BuildContext } from '@/router';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import type { Ref } from '@/state';
import { requestPostDeletion } from '../../data/request_post_deletion';
import { onDeletePostStreamProvider } from '../../state/post_bus';

/** Throws when the post was not deleted. */
export async function deletePicture(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
): Promise<void> {
  await orErrorScreen(context, requestPostDeletion(ref, pictureId));
  ref.read(onDeletePostStreamProvider).emit(pictureId);
}
