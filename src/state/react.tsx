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

/** The way to providers for event handlers and the functions that act for a screen. */
export function useProviderRef(): Ref {
  const container = useContext(ContainerContext);
  if (container === undefined) throw new Error('There is no ProviderScope around this component');
  return container;
}

/** The provider's value, drawn anew when it changes. */
export function useWatch<T>(provider: Provider<T>): T;
/** A part of the value, drawn anew only when that part changes. It may be a new array or record. */
export function useWatch<T, S>(provider: Provider<T>, select: (value: T) => S): S;
export function useWatch<T, S>(provider: Provider<T>, select?: (value: T) => S): T | S {
  const ref = useProviderRef();
  const subscribe = useMemo(() => keepUntilHeard(ref, provider), [ref, provider]);
  const [selection] = useState(stableSelection<T, S>);
  const snapshot = () => {
    const value = ref.read(provider);
    return select === undefined ? value : selection(value, select);
  };
  return useSyncExternalStore(subscribe, snapshot);
}

/** A drawing that React has thrown away by then, in milliseconds, is never shown. */
const longestDrawing = 5000;

/**
 * React draws a component first and lets it listen later: much later for a page whose code came
 * late. What was drawn is kept until then, or its provider would end and ask for everything again.
 */
function keepUntilHeard<T>(ref: Ref, provider: Provider<T>): (onChange: () => void) => () => void {
  const release = ref.listen(provider, () => {});
  const timer = setTimeout(release, longestDrawing);
  return (onChange) => {
    const stop = ref.listen(provider, onChange);
    clearTimeout(timer);
    release();
    return stop;
  };
}

/** Calls back after each change while the component is on screen. */
export function useListen<T>(provider: Provider<T>, listener: Listener<T>): void {
  const ref = useProviderRef();
  const hear = useEffectEvent(listener);
  useEffect(
    () => ref.listen(provider, (value, previous) => hear(value, previous)),
    [ref, provider],
  );
}

/** Keeps a provider at work while the component is on screen, without drawing it anew. */
export function useKeep<T>(provider: Provider<T>): void {
  useListen(provider, () => {});
}
