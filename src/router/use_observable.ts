import { useSyncExternalStore } from 'react';
import type { Observable } from './observable';

/** Renders the component again after each change. */
export function useObservable<T extends Observable>(observable: T): T {
  useSyncExternalStore(observable.subscribe, observable.version);
  return observable;
}
