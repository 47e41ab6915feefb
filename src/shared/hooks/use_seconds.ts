import { useEffect, useState } from 'react';
import { isInForeground } from '@/platform/app_life';
import { usePageIsVisible } from '@/router';

/** The current time. Renders at each full second while the page is visible. */
export function useSeconds(): number {
  const isVisible = usePageIsVisible();
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (!isVisible) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      if (isInForeground()) setNow(Date.now());
      timer = setTimeout(tick, 1000 - (Date.now() % 1000));
    };
    tick();
    return () => clearTimeout(timer);
  }, [isVisible]);
  return now;
}
