import type { AppRouter } from './app_router';

/**
 * Gives the browser as many history entries as Back has steps, so that its button, the phone's and
 * the swipe reach the router. The address never changes.
 */
export function connectBrowserHistory(router: AppRouter): () => void {
  // After a reload the entries of the pages that were open are still there: they are gone back over.
  let depth = depthOf(history.state) ?? 0;
  /** Where the browser was sent, until it has got there. */
  let destination: number | undefined;
  let isPlanned = false;

  const follow = () => {
    if (!isPlanned) return;
    isPlanned = false;
    if (destination !== undefined) return;
    const wanted = router.backSteps;
    while (depth < wanted) {
      depth += 1;
      history.pushState({ depth }, '');
    }
    if (depth > wanted) {
      destination = wanted;
      history.go(wanted - depth);
    }
  };
  const plan = () => {
    if (isPlanned) return;
    isPlanned = true;
    queueMicrotask(follow);
  };
  const onPopState = ({ state, hasUAVisualTransition }: PopStateEvent) => {
    const reached = depthOf(state);
    if (reached === undefined) {
      // An address with a fragment was opened in the running client: one entry more, and no Back.
      depth += 1;
      history.replaceState({ depth }, '');
    } else {
      // The browser can take the user's own steps together with those that it was sent on.
      const steps = (destination ?? depth) - reached;
      depth = reached;
      destination = undefined;
      for (let step = 0; step < steps; step++) router.back();
      // The browser has shown the way back already, under the finger that swiped.
      if (hasUAVisualTransition) router.root.finishLeaving();
    }
    plan();
  };

  history.replaceState({ depth }, '');
  window.addEventListener('popstate', onPopState);
  const stop = router.subscribe(plan);
  plan();
  return () => {
    isPlanned = false;
    stop();
    window.removeEventListener('popstate', onPopState);
  };
}

function depthOf(state: unknown): number | undefined {
  const { depth } = (state ?? {}) as { depth?: unknown };
  return typeof depth === 'number' ? depth : undefined;
}
