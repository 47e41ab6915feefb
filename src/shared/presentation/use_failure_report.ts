import { useContext } from 'react';
import type { BuildContext } from '@/router';
import { CurrentContext } from '@/router/build_context';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import { showToast } from './toasts/show_toast';

/** Thrown to end an action that has already shown its own error message. */
export class ShownException extends Error {
  override readonly name = 'ShownException';

  constructor(cause: unknown) {
    super(String(cause), { cause });
  }
}

/** For errors that an action didn't handle: tells the user, and reports them to crash reporting. */
export function reportFailure(context: BuildContext | undefined, ref: Ref, error: unknown): void {
  recordFailure(ref, error);
  if (error instanceof ShownException) return;
  if (!context?.expectsOutcome) return;
  showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
}

/** `reportFailure` for a control, which may be outside any screen. */
export function useFailureReport(): (error: unknown) => void {
  const context = useContext(CurrentContext);
  const ref = useProviderRef();
  return (error) => reportFailure(context, ref, error);
}
