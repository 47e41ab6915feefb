import type { BuildContext } from '@/router';
import { optionalTextAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { deviceIdProvider } from '@/shared/services/device_id_manager';
import type { Ref } from '@/state';
import { inviteCodeControllerProvider } from '../../state/sign_up_state';

/** Whether sign-up may go on: without an invitation, or with a good one. */
export async function validateInviteCode(context: BuildContext, ref: Ref): Promise<boolean> {
  const code = ref.read(inviteCodeControllerProvider);
  if (code === '') return true;
  const answer = await ref.read(appHttpClientProvider).post('invite/check/', {
    requestBody: { code, device_id: await ref.future(deviceIdProvider) },
  });
  const isValid = optionalTextAt(answer, 'message') === 'OK';
  const { validInviteCode, invalidInviteCode } = context.l10n;
  if (isValid) showToast(context, ref, validInviteCode);
  else showToast(context, ref, invalidInviteCode, { type: 'warning' });
  return isValid;
}
