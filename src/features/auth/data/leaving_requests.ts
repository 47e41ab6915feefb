import { requestUuid } from '@/features/profile/data/profile_requests';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { makeOnce } from '@/shared/network/make_once';
import { isSessionOver } from '@/shared/network/network_exception';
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

/** Logs out and deletes the account. The access token is still valid for that after the logout. */
export function requestDeletion(ref: Ref, email: string): Promise<Result<'done'>> {
  return makeOnce<'done', { sentAt?: number }>(ref, {
    key: 'delete account',
    before: async () => ({}),
    async send(progress) {
      const logout = await requestLogout(ref);
      if (!logout.ok) return logout;
      progress.sentAt = Date.now();
      return directRequest(ref, {
        method: 'POST',
        path: '/user/delete/',
        form: { email },
        errorType: 'deleteAccountError',
        read: whenOk(() => 'done' as const),
      });
    },
    async find({ sentAt }) {
      if (sentAt === undefined) return undefined;
      const isTokenFresh = Date.now() < sentAt + tokenLasts;
      const account = await requestUuid(ref);
      if (isSessionOver(account)) {
        // Later, the token may have been refused because it has expired.
        return isTokenFresh ? success('done') : account;
      }
      valueOrThrow(account);
      return undefined;
    },
  });
}

export async function storeDeleteReason(ref: Ref, username: string, reason: string): Promise<void> {
  await ref.read(documentsProvider).add('DeleteReason', { 削除の理由: reason, ID: username });
}
