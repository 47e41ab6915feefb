import type { BuildContext } from '@/router';
import { directRequest } from '@/shared/network/direct_request';
import type { Ref } from '@/state';

/** Has the account's push messages sent to this device. */
export async function postDeviceToken(
  context: BuildContext,
  ref: Ref,
  token: string,
): Promise<void> {
  await directRequest(context, ref, {
    method: 'POST',
    path: '/push/add/',
    form: { device_token: token },
    errorType: 'registerNotificationDeviceTokenError',
    accepts: ({ statusCode, body }) => statusCode === 200 && body === '{"message":"OK"}',
  });
}
