import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import type { Container } from './container';
import type { Listener, Provider, Ref } from './provider';

const ContainerContext = createContext<Container | undefined>(undefined);

export function ProviderScope(props: { container: Container; children: ReactNode }) {
  return <ContainerContext value={props.container}>{props.children}</ContainerContext>;
}

/** The way to providers for event handlers and the functions that act for a screen. */
export function useProviderRef(): Ref {
  const container = useContext(ContainerContext);
  if (container === undefined) throw new Error('There is no ProviderScope around this component');
  return container;
}

/** The provider's value, drawn anew when it changes. */
export function useWatch<T>(provider: Provider<T>): T;
/** A part of the value, drawn anew only when that part changes. */
export function useWatch<T, S>(provider: Provider<T>, select: (value: T) => S): S;
export function useWatch<T, S>(provider: Provider<T>, select?: (value: T) => S): T | S {
  const ref = useProviderRef();
  const subscribe = useCallback(
    (onChange: () => void) => ref.listen(provider, onChange),
    [ref, provider],
  );
  const snapshot = () => {
    const value = ref.read(provider);
    return select === undefined ? value : select(value);
  };
  return useSyncExternalStore(subscribe, snapshot);
}

/** Calls back after each change while the component is on screen. */
export function useListen<T>(provider: Provider<T>, listener: Listener<T>): void {
  const ref = useProviderRef();
  const latest = useRef(listener);
  useEffect(() => {
    latest.current = listener;
  });
  useEffect(
    () => ref.listen(provider, (value, previous) => latest.current(value, previous)),
    [ref, provider],
  );
}
