import { useEffect, useRef } from 'react';

/**
 * Runs something once when the component mounts: a request, an analytics event, a dialog.
 * `StrictMode` runs an effect twice, which is right only for what its clean-up undoes.
 */
export function useOnMount(work: () => void): void {
  const hasRun = useRef(false);
  useEffect(() => {
    if (hasRun.current) return;
    hasRun.current = true;
    work();
  }, [work]);
}
