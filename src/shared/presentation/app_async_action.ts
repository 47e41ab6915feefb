import type { BuildContext } from '@/router';
import type { Result } from '@/shared/domain/result';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';

export interface AsyncActionOptions<T> {
  readonly successMessage?: string;
  readonly onSuccess?: (value: T) => void;
}

/** Awaits an action and shows its outcome, unless the user has left the screen without confirming. */
export async function appAsyncAction<T>(
  context: BuildContext,
  ref: Ref,
  action: Promise<Result<T>>,
  { successMessage, onSuccess }: AsyncActionOptions<T> = {},
): Promise<void> {
  const result = await action;
  if (!context.expectsOutcome) return;
  if (!result.ok) {
    showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
    return;
  }
  if (successMessage !== undefined) showToast(context, ref, successMessage, { type: 'success' });
  onSuccess?.(result.value);
}
