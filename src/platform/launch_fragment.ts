import { Listeners, type Unsubscribe } from './listeners';

/** What can open a page of the client from outside: a link, an icon shortcut or a notification. */
const kinds = ['link', 'quick', 'push'] as const;
type RequestKind = (typeof kinds)[number];

const waiting = new Map<RequestKind, string>();
const arrivals: Record<RequestKind, Listeners<string>> = {
  link: new Listeners(),
  quick: new Listeners(),
  push: new Listeners(),
};

/**
 * In a browser, such a request arrives as the address's fragment, like `#quick=create`. It is
 * removed from the address at once: a link can contain a token, and a reload must not open its page
 * again. Call this first at start-up, before anything else touches the address.
 */
export function watchLaunchFragment(): void {
  takeFragment();
  addEventListener('hashchange', takeFragment);
  // Fires before `hashchange`, while the router has not yet gone back over the fragment's entry.
  addEventListener('popstate', takeFragment);
}

export function takeRequest(kind: RequestKind): string | undefined {
  const request = waiting.get(kind);
  waiting.delete(kind);
  return request;
}

export function onRequest(kind: RequestKind, listener: (value: string) => void): Unsubscribe {
  return arrivals[kind].add(listener);
}

/** Like `onRequest`, but also delivers a request that arrived before there was a listener. */
export function onEveryRequest(kind: RequestKind, listener: (value: string) => void): Unsubscribe {
  const early = takeRequest(kind);
  if (early !== undefined) queueMicrotask(() => listener(early));
  return onRequest(kind, listener);
}

/** Leaves the requests that have not been handled yet to the next start. */
export function keepRequests(): void {
  const fragment = new URLSearchParams([...waiting]);
  if (waiting.size > 0) history.replaceState(history.state, '', `#${fragment}`);
}

/** Reloads the page, and keeps the requests that have not been handled yet. Never settles. */
export function startAnew(): Promise<never> {
  keepRequests();
  location.reload();
  return new Promise(() => {});
}

function takeFragment(): void {
  const asked = new URLSearchParams(location.hash.slice(1));
  const found = kinds.filter((kind) => asked.has(kind));
  if (found.length === 0) return;
  history.replaceState(history.state, '', location.pathname + location.search);
  for (const kind of found) {
    const value = asked.get(kind)!;
    if (arrivals[kind].isEmpty) waiting.set(kind, value);
    else arrivals[kind].emit(value);
  }
}
