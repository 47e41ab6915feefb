import { isFrozenProvider } from '@/features/auth/state/frozen';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';

/** Whether what comes from outside may open a page: none opens above the notice of a frozen account. */
export function mayOpen(context: BuildContext, ref: Ref): boolean {
  return context.mounted && !ref.read(isFrozenProvider);
}
