import { isFrozenProvider } from '@/features/auth/state/frozen';
import type { BuildContext } from '@/router';
import { isFloatingPIPViewProvider } from '@/shared/presentation/pip/pip_state';
import type { Ref } from '@/state';
import { isUpdateRequired } from '../launch/version_check';

/**
 * Whether a link or a push message may open a page. Not above a notice that can't be dismissed,
 * like that of a frozen account or a required update. Minimises a floating window that fills the
 * screen.
 */
export async function letIn(context: BuildContext, ref: Ref): Promise<boolean> {
  // Only the tabs require an update: somebody resetting a password sees it after signing in.
  const hasTabs = context.router.app.root.pages[0]?.life.tabs !== undefined;
  const mustUpdate = hasTabs && (await isUpdateRequired(ref));
  if (mustUpdate || !context.mounted || ref.read(isFrozenProvider)) return false;
  ref.notifier(isFloatingPIPViewProvider).set(true);
  return true;
}
