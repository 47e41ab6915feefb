import { Listeners, type Unsubscribe } from './listeners';

/** What can open a page of the client from outside: a link, an icon shortcut or a notification. */
const kinds = ['link', 'quick', 'push'] as const;
type RequestKind = (typeof kinds)[number];

/** Opens what is asked for. Returns `false`, or a promise of it, if the page could not be loaded. */
export type RequestListener<Value = string> = (value: Value) => unknown;

/** In milliseconds. Browsers end the requests of a page that is being reloaded, and only then the page. */
const longestEnd = 1000;

const waiting = new Map<RequestKind, string>();
const arrivals: Record<RequestKind, Listeners<string>> = {
  link: new Listeners(),
  quick: new Listeners(),
  push: new Listeners(),
};

/** Those whose page has not opened yet. The browser tab keeps them for a reload. */
const unopened = new Map<RequestKind, { readonly value: string }>();
const unopenedKey = 'velmora.requests';

/**
 * In a browser, such a request arrives as the address's fragment, like `#quick=create`. It is
 * removed from the address at once: a link can contain a token, and a reload must not open its page
 * again. Call this first at start-up, before anything else touches the address.
 */
export function watchLaunchFragment(): void {
  receive(readUnopened());
  takeFragment();
  addEventListener('hashchange', takeFragment);
  // Fires before `hashchange`, while the router has not yet gone back over the fragment's entry.
  addEventListener('popstate', takeFragment);
}

/** Delivers each request, also one that arrived before there was a listener. */
export function onEveryRequest(kind: RequestKind, listener: RequestListener): Unsubscribe {
  const open = async (value: string) => {
    const request = unopened.get(kind);
    const isLoaded = (await listener(value)) !== false;
    if (!isLoaded) await new Promise((done) => setTimeout(done, longestEnd));
    // A later request may have taken its place, also one for the same page.
    if (unopened.get(kind) === request) unopened.delete(kind);
    storeUnopened();
  };
  const early = waiting.get(kind);
  waiting.delete(kind);
  if (early !== undefined) queueMicrotask(() => void open(early));
  return arrivals[kind].add((value) => void open(value));
}

/** Keeps those whose page has not opened yet from the next reload. */
export function forgetRequests(): void {
  unopened.clear();
  storeUnopened();
}

/**
 * Leaves the requests that have not been handled yet to the next start, also where the browser blocks
 * the tab's storage.
 */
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
  if (!kinds.some((kind) => asked.has(kind))) return;
  history.replaceState(history.state, '', location.pathname + location.search);
  receive(asked);
}

function receive(asked: URLSearchParams): void {
  const found = kinds.filter((kind) => asked.has(kind));
  for (const kind of found) unopened.set(kind, { value: asked.get(kind)! });
  storeUnopened();
  for (const kind of found) {
    const value = asked.get(kind)!;
    if (arrivals[kind].isEmpty) waiting.set(kind, value);
    else arrivals[kind].emit(value);
  }
}

/** Browsers can block the storage. A reload then forgets the requests. */
function storeUnopened(): void {
  try {
    const requests = [...unopened].map(([kind, { value }]) => [kind, value]);
    if (requests.length === 0) sessionStorage.removeItem(unopenedKey);
    else sessionStorage.setItem(unopenedKey, `${new URLSearchParams(requests)}`);
  } catch {}
}

function readUnopened(): URLSearchParams {
  try {
    return new URLSearchParams(sessionStorage.getItem(unopenedKey) ?? '');
  } catch {
    return new URLSearchParams();
  }
}
