import { useEffect, useRef } from 'react';

/**
 * Does something once, when the component has appeared: a request, an analytics event, a dialog.
 * `StrictMode` runs an effect twice, which suits only what the effect's clean-up takes back.
 */
export function useOnMount(work: () => void): void {
  const hasRun = useRef(false);
  useEffect(() => {
    if (hasRun.current) return;
    hasRun.current = true;
    work();
  });
}
