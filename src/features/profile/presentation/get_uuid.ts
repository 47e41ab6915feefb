import type { BuildContext } from '@/router';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import type { Ref } from '@/state';
import { requestUuid } from '../data/profile_requests';

/** The account's lasting identifier; empty when the backend has none or asks for a logout. */
export async function getUuid(context: BuildContext, ref: Ref): Promise<string> {
  return (await orErrorScreen(context, requestUuid(ref))) ?? '';
}
