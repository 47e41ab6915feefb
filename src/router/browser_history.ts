import { isSafari } from '@/platform/app_info';
import type { AppRouter } from './app_router';

/**
 * Keeps as many history entries as Back has steps here, so that the browser's button, the phone's
 * and the swipe all reach the router. The address never changes.
 */
export function connectBrowserHistory(router: AppRouter): () => void {
  // After a reload the entries of the closed pages still exist: `follow` goes back over them.
  let depth = depthOf(history.state) ?? 0;
  /** The key of the client's first entry, where the browser has keys. */
  let first = depth > 0 ? firstOf(history.state) : currentKey();
  /**
   * Whether they stay until the first page needs them. Safari would skip new ones, as no tap has asked
   * for them. Chromium may restore them without their document: Back would then restart the client.
   */
  const keepsEntries = isSafari();
  /** The depth that `history.go` was called for, until the browser has reached it. */
  let destination: number | undefined;
  /**
   * Whether new entries wait for the next tap. If a page adds one between the user's own Back and that
   * tap, the browser's next Back skips all of its entries, and leaves the client.
   */
  let awaitsTap = false;
  let isPlanned = false;
  /**
   * Whether the depth is that of the document before a reload. If a page has opened in the same moment,
   * Chromium drops its entry but hands over its state: the depth is then too large, and `history.go`
   * would lead out of the client.
   */
  let isHandedOver = depth > 0 && !keepsEntries;

  const mark = () => history.replaceState({ depth, first }, '');
  const goBackTo = (wanted: number) => {
    destination = wanted;
    const { navigation } = window;
    if (!isHandedOver || wanted > 0 || first === undefined || navigation === undefined) {
      history.go(wanted - depth);
      return;
    }
    const { committed, finished } = navigation.traverseTo(first);
    finished?.catch(() => {});
    committed?.catch((error: DOMException) => {
      // Other errors mean that something else has interrupted it, like another reload.
      if (error.name !== 'InvalidStateError' || destination === undefined) return;
      // The dropped entry has taken the first one's place: the client is there already.
      destination = undefined;
      depth = 0;
      first = currentKey();
      mark();
      plan();
    });
  };
  const follow = () => {
    if (!isPlanned) return;
    isPlanned = false;
    if (destination !== undefined || (keepsEntries && router.root.pages.length === 0)) return;
    const wanted = router.backSteps;
    while (depth < wanted && !awaitsTap) {
      depth += 1;
      history.pushState({ depth, first }, '');
    }
    if (depth > wanted) goBackTo(wanted);
    isHandedOver = false;
  };
  const plan = () => {
    if (isPlanned) return;
    isPlanned = true;
    queueMicrotask(follow);
  };
  const onPopState = ({ state, hasUAVisualTransition }: PopStateEvent) => {
    const reached = depthOf(state);
    if (reached === undefined) {
      // Somebody opened an address with a fragment in the running client: a new entry, and no Back.
      depth += 1;
      mark();
    } else {
      // The browser can merge the user's own steps with those of `history.go` into one event.
      const steps = (destination ?? depth) - reached;
      depth = reached;
      destination = undefined;
      if (steps > 0) awaitsTap = true;
      for (let step = 0; step < steps; step++) router.back();
      // The browser has already animated the swipe back.
      if (hasUAVisualTransition) router.root.finishLeaving();
    }
    plan();
  };
  /** Safari drops a `history.go` if another page replaces the client right after it. */
  const onPageShow = ({ persisted }: PageTransitionEvent) => {
    if (!persisted) return;
    depth = depthOf(history.state) ?? depth;
    destination = undefined;
    awaitsTap = true;
    plan();
  };
  const onTap = () => {
    awaitsTap = false;
    plan();
  };
  // A stroke of the editor ends without a click, and a key presses a button without a pointer.
  const taps = ['pointerup', 'click'];

  mark();
  window.addEventListener('popstate', onPopState);
  window.addEventListener('pageshow', onPageShow);
  for (const tap of taps) window.addEventListener(tap, onTap, true);
  const stop = router.subscribe(plan);
  plan();
  return () => {
    isPlanned = false;
    stop();
    window.removeEventListener('popstate', onPopState);
    window.removeEventListener('pageshow', onPageShow);
    for (const tap of taps) window.removeEventListener(tap, onTap, true);
  };
}

function depthOf(state: unknown): number | undefined {
  const { depth } = (state ?? {}) as { depth?: unknown };
  return typeof depth === 'number' ? depth : undefined;
}

function firstOf(state: unknown): string | undefined {
  const { first } = (state ?? {}) as { first?: unknown };
  return typeof first === 'string' ? first : undefined;
}

function currentKey(): string | undefined {
  return window.navigation?.currentEntry?.key;
}
