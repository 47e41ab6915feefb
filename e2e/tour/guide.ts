import { AppRouter, type RouteName } from '@/router';
import type { Stops, Visitor } from './stops';

/** What the journey can call in its own build. No released build contains this. */
export interface Guide {
  /** The visitor's routes, each with a text that its page shows when it has loaded. */
  plan(visitor: Visitor): Promise<readonly { name: RouteName; shows: string }[]>;
  /** Opens one of these routes in place of the last one, and resolves with the page's name. */
  open(name: RouteName): Promise<RouteName>;
}

declare global {
  var guide: Guide;
}

let router: AppRouter;
let stops: Stops;

// The client doesn't expose its router. The first one to start is the client's own.
const { start } = AppRouter.prototype;
AppRouter.prototype.start = function (routes) {
  router ??= this;
  return start.call(this, routes);
};

globalThis.guide = {
  async plan(visitor) {
    const { stopsOf } = await import('./stops');
    stops = await stopsOf[visitor](router.ref);
    return Object.values(stops).map(([{ name }, shows]) => ({ name, shows }));
  },

  async open(name) {
    const [route] = stops[name]!;
    const { root, table } = router;
    const opensTabs = name === table.tabHost.name || !table.root.has(name);
    for (const { id } of root.entries.slice(1)) root.close(id);
    root.finishLeaving();
    if (opensTabs) await root.start([route]);
    else void root.pushPlain(route);
    while (root.isMoving) await new Promise(requestAnimationFrame);
    return opensTabs ? table.tabHost.name : name;
  },
};
