import type { Result } from '@/shared/domain/result';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import type { Ref } from '@/state';

/** Registers this device for the account's push messages. */
export function postDeviceToken(ref: Ref, token: string): Promise<Result<'done'>> {
  return directRequest(ref, {
    method: 'POST',
    path: '/push/add/',
    form: { device_token: token },
    errorType: 'registerNotificationDeviceTokenError',
    read: whenOk(({ body }) => (body === '{"message":"OK"}' ? 'done' : undefined)),
  });
}
