import { isFrozenProvider } from '@/features/auth/state/frozen';
import type { BuildContext } from '@/router';
import { isFloatingPIPViewProvider } from '@/shared/presentation/pip/pip_state';
import type { Ref } from '@/state';
import { isUpdateRequired } from '../launch/version_check';

/**
 * Whether what comes from outside may open a page: none opens above a notice that can't be left, as of
 * a frozen account or a required update. A floating window that fills the screen makes room for it.
 */
export async function letIn(context: BuildContext, ref: Ref): Promise<boolean> {
  // The tabs ask for the update: whoever resets a password meets it after signing in.
  const hasTabs = context.router.app.root.pages[0]?.life.tabs !== undefined;
  const mustUpdate = hasTabs && (await isUpdateRequired(ref));
  if (mustUpdate || !context.mounted || ref.read(isFrozenProvider)) return false;
  ref.notifier(isFloatingPIPViewProvider).set(true);
  return true;
}
