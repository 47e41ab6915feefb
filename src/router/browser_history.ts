import type { AppRouter } from './app_router';

/**
 * Gives the browser as many history entries as Back has steps, so that its button, the phone's and
 * the swipe reach the router. The address never changes.
 */
export function connectBrowserHistory(router: AppRouter): () => void {
  let depth = 0;
  let awaitsOwnMove = false;
  let isPlanned = false;

  const follow = () => {
    isPlanned = false;
    if (awaitsOwnMove) return;
    const wanted = router.backSteps;
    while (depth < wanted) {
      depth += 1;
      history.pushState({ depth }, '');
    }
    if (depth > wanted) {
      awaitsOwnMove = true;
      history.go(wanted - depth);
    }
  };
  const plan = () => {
    if (isPlanned) return;
    isPlanned = true;
    queueMicrotask(follow);
  };
  const onPopState = (event: PopStateEvent) => {
    const reached = depthOf(event.state);
    if (reached === undefined) {
      // An address with a fragment was opened in the running client: one entry more, and no Back.
      depth += 1;
      history.replaceState({ depth }, '');
      plan();
      return;
    }
    const steps = depth - reached;
    depth -= steps;
    if (awaitsOwnMove) awaitsOwnMove = false;
    else for (let step = 0; step < steps; step++) router.back();
    plan();
  };

  history.replaceState({ depth: 0 }, '');
  window.addEventListener('popstate', onPopState);
  const stop = router.subscribe(plan);
  plan();
  return () => {
    stop();
    window.removeEventListener('popstate', onPopState);
  };
}

function depthOf(state: unknown): number | undefined {
  const { depth } = (state ?? {}) as { depth?: unknown };
  return typeof depth === 'number' ? depth : undefined;
}
