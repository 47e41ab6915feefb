import { useEffect, useRef } from 'react';
import type { Listeners } from '@/platform/listeners';
import type { Provider } from '@/state';
import { useWatch } from '@/state/react';

/** Subscribes to a provider's event stream while the component is mounted. */
export function useStream<T>(stream: Provider<Listeners<T>>, onEvent: (event: T) => void): void {
  const events = useWatch(stream);
  const latest = useRef(onEvent);
  useEffect(() => {
    latest.current = onEvent;
  }, [onEvent]);
  useEffect(() => events.add((event) => latest.current(event)), [events]);
}
