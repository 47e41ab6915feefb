/*
 * Asks the service to delete a post, and gives `orReadAgain` a way to find out whether it is gone.
 */
import { type Result, success } from '@/shared/domain/result';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { isNotFound } from '@/shared/network/network_exception';
import { orReadAgain } from '@/shared/network/or_read_again';
import type { Ref } from '@/state';
import { postRepositoryProvider } from './post_repository';

export function requestPostDeletion(ref: Ref, pictureId: string): Promise<Result<true>> {
  const deletion = directRequest(ref, {
    method: 'POST',
    path: '/picture/delete/',
    form: { picture_id: pictureId },
    errorType: 'deletePictureError',
    read: whenOk(() => true as const),
  });
  return orReadAgain(deletion, async () => {
    const post = await ref.read(postRepositoryProvider).getPost(pictureId);
    // Only a not-found answer proves the deletion. A post that can still be read, or any other
    // failure, gives undefined and confirms nothing.
    return !post.ok && isNotFound(post.error) ? success(true) : undefined;
  });
}
