import type { BuildContext } from '@/router';
import type { Result } from '@/shared/domain/result';
import { whenMade } from '@/shared/network/make_once';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';

export interface AsyncActionOptions<T> {
  readonly successMessage?: string;
  readonly onSuccess?: (value: T) => void;
  /** False for an action that changes nothing: whoever leaves the screen has given it up. */
  readonly holds?: boolean;
}

/** Holds the screen until the action is answered, and shows its outcome. */
export function appAsyncAction<T>(
  context: BuildContext,
  ref: Ref,
  action: Result<T> | Promise<Result<T>>,
  { holds = true, ...options }: AsyncActionOptions<T> = {},
): Promise<void> {
  const outcome = showOutcome(context, ref, action, options);
  return holds ? context.hold(outcome) : outcome;
}

async function showOutcome<T>(
  context: BuildContext,
  ref: Ref,
  action: Result<T> | Promise<Result<T>>,
  { successMessage, onSuccess }: AsyncActionOptions<T>,
): Promise<void> {
  const result = await action;
  if (!context.expectsOutcome) return;
  if (!result.ok) await tellFailure(context, ref, result);
  whenMade(result, (value) => {
    if (successMessage !== undefined) showToast(context, ref, successMessage, { type: 'success' });
    onSuccess?.(value);
  });
}

/**
 * For a change that doesn't hold the screen, so that its user can make the next one: a failure is
 * told wherever they are by then.
 */
export async function tellFailure(
  context: BuildContext,
  ref: Ref,
  change: Result<unknown> | Promise<Result<unknown>>,
): Promise<void> {
  if ((await change).ok) return;
  showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
}
