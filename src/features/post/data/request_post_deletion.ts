import type { DirectOutcome } from '@/shared/network/direct_outcome';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import type { Ref } from '@/state';

export function requestPostDeletion(ref: Ref, pictureId: string): Promise<DirectOutcome<true>> {
  return directRequest(ref, {
    method: 'POST',
    path: '/picture/delete/',
    form: { picture_id: pictureId },
    errorType: 'deletePictureError',
    read: whenOk(() => true as const),
  });
}
