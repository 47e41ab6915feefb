import { useRef, useState } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { delay } from '@/shared/utils/delay';
import { useFailureReport } from '../use_failure_report';

/** Called by a press. If it returns a promise, the button is busy until that settles. */
export type Action = () => unknown;

interface Options {
  readonly hasHaptic?: boolean;
  /** How long the button stays busy after its action has succeeded. */
  readonly waitSeconds?: number;
}

/** Runs an action, one call at a time, and returns whether it is running. */
export function useBusyAction(
  action: Action | undefined,
  { hasHaptic = false, waitSeconds = 0 }: Options = {},
) {
  const [isBusy, setBusy] = useState(false);
  const isRunning = useRef(false);
  const report = useFailureReport();

  const run = async () => {
    if (action === undefined || isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    if (hasHaptic) hapticImpact('medium');
    try {
      await action();
      if (waitSeconds > 0) await delay(waitSeconds * 1000);
    } catch (error) {
      report(error);
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  };
  return { isBusy, run };
}
