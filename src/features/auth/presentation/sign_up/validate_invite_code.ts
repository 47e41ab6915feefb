import type { BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { deviceIdProvider } from '@/shared/services/device_id_manager';
import type { Ref } from '@/state';
import { isInviteCodeValid } from '../../data/sign_up_requests';
import { inviteCodeControllerProvider } from '../../state/sign_up_state';

/** Whether the sign-up may continue: without an invite code, or with a valid one. */
export async function validateInviteCode(context: BuildContext, ref: Ref): Promise<boolean> {
  const code = ref.read(inviteCodeControllerProvider);
  if (code === '') return true;
  const isValid = await isInviteCodeValid(ref, code, await ref.future(deviceIdProvider));
  const { validInviteCode, invalidInviteCode } = context.l10n;
  if (isValid) showToast(context, ref, validInviteCode);
  else showToast(context, ref, invalidInviteCode, { type: 'warning' });
  return isValid;
}
