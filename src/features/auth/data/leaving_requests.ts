import { requestUuid } from '@/features/profile/data/profile_requests';
import { answerOf, type DirectOutcome } from '@/shared/network/direct_outcome';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { makeOnce } from '@/shared/network/make_once';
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

/** Thrown if nobody can say whether the account still exists. The next attempt looks first. */
export class DeletionInDoubt extends Error {
  override readonly name = 'DeletionInDoubt';
}

/** Logs out and deletes the account. The access token is still valid for that after the logout. */
export async function requestDeletion(ref: Ref, email: string): Promise<DirectOutcome<'done'>> {
  const outcome = await makeOnce<DirectOutcome<'done'>, { isSent: boolean }>(ref, {
    key: 'delete account',
    before: async () => ({ isSent: false }),
    async send(progress) {
      const logout = await requestLogout(ref);
      if (logout.kind !== 'answered') return logout;
      progress.isSent = true;
      return directRequest(ref, {
        method: 'POST',
        path: '/user/delete/',
        form: { email },
        errorType: 'deleteAccountError',
        read: whenOk(() => 'done' as const),
      });
    },
    async find({ isSent }) {
      if (!isSent) return undefined;
      const account = await requestUuid(ref);
      // The token was valid for the deletion: if it is refused now, the account is gone.
      if (account.kind === 'sessionOver') return { kind: 'answered', value: 'done' };
      answerOf(account);
      return undefined;
    },
  });
  if (outcome.kind !== 'inDoubt') return outcome;
  return { kind: 'unanswered', error: new DeletionInDoubt() };
}

export async function storeDeleteReason(ref: Ref, username: string, reason: string): Promise<void> {
  await ref.read(documentsProvider).add('DeleteReason', { 削除の理由: reason, ID: username });
}
