import { useContext, useRef, useState } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { CurrentContext } from '@/router/build_context';
import { delay } from '@/shared/utils/delay';
import { useFailureReport } from '../use_failure_report';

/** Called by a press. If it returns a promise, the button is busy until that settles. */
export type Action = () => unknown;

interface Options {
  readonly hasHaptic?: boolean;
  /** For what confirms a change: its page or dialog takes no input and no Back until the end. */
  readonly holds?: boolean;
  /** How long the button stays busy after its action has succeeded. */
  readonly waitSeconds?: number;
}

/** Runs an action, one call at a time, and returns whether it is running. */
export function useBusyAction(
  action: Action | undefined,
  { hasHaptic = false, holds = false, waitSeconds = 0 }: Options = {},
) {
  const [isBusy, setBusy] = useState(false);
  const isRunning = useRef(false);
  const context = useContext(CurrentContext);
  const report = useFailureReport();

  /** Returns whether it has succeeded. A failure is told first, as long as the page is held. */
  const attempt = async () => {
    try {
      await action?.();
      return true;
    } catch (error) {
      report(error);
      return false;
    }
  };
  const run = async () => {
    if (action === undefined || isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    if (hasHaptic) hapticImpact('medium');
    const hasSucceeded = await (holds && context ? context.hold(attempt()) : attempt());
    if (hasSucceeded && waitSeconds > 0) await delay(waitSeconds * 1000);
    isRunning.current = false;
    setBusy(false);
  };
  return { isBusy, run };
}
