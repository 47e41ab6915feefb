import type { BuildContext } from '@/router';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import type { Ref } from '@/state';
import { requestPostDeletion } from '../../data/request_post_deletion';
import { onDeletePostStreamProvider } from '../../state/post_bus';

/** Gives false where the backend asks for a logout instead. Other failures throw, as in `orErrorScreen`. */
export async function deletePicture(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
): Promise<boolean> {
  if (!(await orErrorScreen(context, requestPostDeletion(ref, pictureId)))) return false;
  ref.read(onDeletePostStreamProvider).emit(pictureId);
  return true;
}
