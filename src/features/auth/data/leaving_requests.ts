import { requestUuid } from '@/features/profile/data/profile_requests';
import { apiHostProvider } from '@/shared/config/hosts';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { makeOnce } from '@/shared/network/make_once';
import { isSessionOver } from '@/shared/network/network_exception';
import { send } from '@/shared/network/send';
import { accessTokenProvider } from '@/shared/network/session';
import { documentsProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';

export function requestLogout(ref: Ref): Promise<Result<'done'>> {
  return directRequest(ref, {
    method: 'GET',
    path: '/logout/',
    errorType: 'logoutError',
    read: whenOk(({ body }) => (body.includes('OK') ? 'done' : undefined)),
  });
}

/** In milliseconds. An access token that was just accepted doesn't expire within this time. */
const tokenLasts = 60_000;

/**
 * Deletes the account, then logs out. In this order, whoever closes the client meanwhile is either
 * deleted or still signed in.
 */
export function requestDeletion(ref: Ref, email: string): Promise<Result<'done'>> {
  return makeOnce<'done', { sentAt?: number }>(ref, {
    key: 'delete account',
    before: async () => ({}),
    async send(progress) {
      // Only a token that was valid before can prove the deletion by being refused.
      const account = await requestUuid(ref, 'deleteAccountError');
      if (!account.ok) return account;
      valueOrThrow(progress).sentAt = Date.now();
      const deletion = await directRequest(ref, {
        method: 'POST',
        path: '/user/delete/',
        form: { email },
        errorType: 'deleteAccountError',
        read: whenOk(() => 'done' as const),
      });
      if (deletion.ok) endSession(ref);
      return deletion;
    },
    async find({ sentAt }) {
      if (sentAt === undefined) return undefined;
      const isTokenFresh = Date.now() < sentAt + tokenLasts;
      const account = await requestUuid(ref, 'deleteAccountError');
      if (isSessionOver(account)) {
        // Later, the token may have been refused because it has expired.
        return isTokenFresh ? success('done') : account;
      }
      valueOrThrow(account);
      return undefined;
    },
  });
}

/** Nothing depends on the answer: the account is already gone, and this device forgets the session. */
function endSession(ref: Ref): void {
  const access = ref.read(accessTokenProvider);
  send(`${ref.read(apiHostProvider)}/logout/`, { method: 'GET', access }).catch(() => {});
}

export async function storeDeleteReason(ref: Ref, username: string, reason: string): Promise<void> {
  await ref.read(documentsProvider).add('DeleteReason', { 削除の理由: reason, ID: username });
}
