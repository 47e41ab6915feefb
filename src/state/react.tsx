// biome-ignore-all lint/style/noRestrictedImports: the one place where the container meets React
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import type { Container } from './container';
import type { Listener, Provider, Ref } from './provider';
import { stableSelection } from './stable_selection';

const ContainerContext = createContext<Container | undefined>(undefined);

export function ProviderScope(props: { container: Container; children: ReactNode }) {
  return <ContainerContext value={props.container}>{props.children}</ContainerContext>;
}

/** Access to providers for event handlers and for functions that act for a screen. */
export function useProviderRef(): Ref {
  const container = useContext(ContainerContext);
  if (container === undefined) throw new Error('There is no ProviderScope around this component');
  return container;
}

/** Subscribes to a provider's value and renders again when it changes. */
export function useWatch<T>(provider: Provider<T>): T;
/** Renders again only when the selected part changes. It may be a new array or record each time. */
export function useWatch<T, S>(provider: Provider<T>, select: (value: T) => S): S;
export function useWatch<T, S>(provider: Provider<T>, select?: (value: T) => S): T | S {
  const ref = useProviderRef();
  const subscribe = useMemo(() => keepUntilSubscribed(ref, provider), [ref, provider]);
  const [selection] = useState(stableSelection<T, S>);
  const snapshot = () => {
    const value = ref.read(provider);
    return select === undefined ? value : selection(value, select);
  };
  return useSyncExternalStore(subscribe, snapshot);
}

/** In milliseconds. A render that is not committed by then was discarded. */
const longestRender = 5000;

/**
 * React renders before it subscribes: long before for a page whose code is still loading. The
 * provider is kept alive in between, or it would be disposed and fetch everything again.
 */
function keepUntilSubscribed<T>(
  ref: Ref,
  provider: Provider<T>,
): (onChange: () => void) => () => void {
  const release = ref.listen(provider, () => {});
  const timer = setTimeout(release, longestRender);
  return (onChange) => {
    const stop = ref.listen(provider, onChange);
    clearTimeout(timer);
    release();
    return stop;
  };
}

/** Calls back after each change while the component is mounted. */
export function useListen<T>(provider: Provider<T>, listener: Listener<T>): void {
  const ref = useProviderRef();
  const hear = useEffectEvent(listener);
  useEffect(
    () => ref.listen(provider, (value, previous) => hear(value, previous)),
    [ref, provider],
  );
}

/** Keeps a provider alive while the component is mounted, without rendering it again. */
export function useKeep<T>(provider: Provider<T>): void {
  useListen(provider, () => {});
}
