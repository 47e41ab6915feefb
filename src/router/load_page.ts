import { lazy } from 'react';
import type { PageComponent, RouteName, RouteTable } from './route';

/** A press that shows nothing for longer than this, in milliseconds, seems not to have been felt. */
const patience = 150;

/**
 * Gives a page once its code is there. One that takes long, or whose code can't be fetched, opens all
 * the same: it waits, or says so, in its place.
 */
export function loadPage(load: () => Promise<PageComponent>): Promise<PageComponent> {
  const loading = load();
  const late = lazy(async () => ({ default: await loading }));
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, patience, late);
    void loading
      .catch(() => late)
      .then((Page) => {
        clearTimeout(timer);
        resolve(Page);
      });
  });
}

/** Gets a page's code ahead of its opening, which is where a failure shows. */
export function preloadPage({ definitions }: RouteTable, name: RouteName): void {
  definitions
    .get(name)
    ?.load()
    .catch(() => {});
}
