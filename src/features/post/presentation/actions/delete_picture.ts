import type { BuildContext } from '@/router';
import { DirectRequestException, orErrorScreen } from '@/shared/presentation/or_error_screen';
import type { Ref } from '@/state';
import { requestPostDeletion } from '../../data/request_post_deletion';
import { onDeletePostStreamProvider } from '../../state/post_bus';

/** Throws when the post was not deleted, also when the backend demands a logout instead. */
export async function deletePicture(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
): Promise<void> {
  const isDeleted = await orErrorScreen(context, requestPostDeletion(ref, pictureId));
  if (!isDeleted) throw new DirectRequestException(401);
  ref.read(onDeletePostStreamProvider).emit(pictureId);
}
