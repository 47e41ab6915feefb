import { Listeners, type Unsubscribe } from './listeners';

/** What can lead into the client from outside it: a link, a shortcut of its icon, a notification. */
const kinds = ['link', 'quick', 'push'] as const;
type RequestKind = (typeof kinds)[number];

const waiting = new Map<RequestKind, string>();
const arrivals: Record<RequestKind, Listeners<string>> = {
  link: new Listeners(),
  quick: new Listeners(),
  push: new Listeners(),
};

/**
 * In a browser such a request comes as the page's fragment, like `#quick=create`. It is taken out of
 * the address at once: a link can carry a token, and a reload must not open its page again. Called
 * first of all at start, before anything else touches the address.
 */
export function watchLaunchFragment(): void {
  takeFragment();
  addEventListener('hashchange', takeFragment);
  // Comes earlier, while the router has not yet gone back over the entry that the fragment has made.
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

/** As `onRequest`, but a request that came before anybody listened is handed over first. */
export function onEveryRequest(kind: RequestKind, listener: (value: string) => void): Unsubscribe {
  const early = takeRequest(kind);
  if (early !== undefined) queueMicrotask(() => listener(early));
  return onRequest(kind, listener);
}

/** Loads the page again, with the requests that nobody has taken yet. Never settles. */
export function startAnew(): Promise<never> {
  const fragment = new URLSearchParams([...waiting]);
  if (waiting.size > 0) history.replaceState(history.state, '', `#${fragment}`);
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
