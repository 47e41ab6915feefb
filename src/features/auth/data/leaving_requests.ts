import { requestUuid } from '@/features/profile/data/profile_requests';
import type { DirectOutcome } from '@/shared/network/direct_outcome';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { orReadAgain } from '@/shared/network/or_read_again';
import { documentsProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';

export function requestLogout(ref: Ref): Promise<DirectOutcome<'done'>> {
  return directRequest(ref, {
    method: 'GET',
    path: '/logout/',
    errorType: 'logoutError',
    read: whenOk(({ body }) => (body.includes('OK') ? 'done' : undefined)),
  });
}

/** The access token is still valid for this request after the logout. */
export function postAccountDelete(ref: Ref, email: string): Promise<DirectOutcome<'done'>> {
  const deletion = directRequest(ref, {
    method: 'POST',
    path: '/user/delete/',
    form: { email },
    errorType: 'deleteAccountError',
    read: whenOk(() => 'done' as const),
  });
  return orReadAgain(deletion, async () => {
    // The token was valid for the deletion: if it is refused now, the account is gone.
    const account = await requestUuid(ref);
    return account.kind === 'sessionOver' ? { kind: 'answered', value: 'done' } : undefined;
  });
}

export async function storeDeleteReason(ref: Ref, username: string, reason: string): Promise<void> {
  await ref.read(documentsProvider).add('DeleteReason', { 削除の理由: reason, ID: username });
}
