import { lazy } from 'react';
import type { PageComponent, RouteName, RouteTable } from './route';

/** In milliseconds: after a longer delay, a press seems to have had no effect. */
const longestDelay = 150;

/**
 * Resolves with a page once its code is loaded. A page that loads slowly, or fails to, is opened
 * anyway, and shows a spinner or an error in its place.
 */
export function loadPage(load: () => Promise<PageComponent>): Promise<PageComponent> {
  const loading = load();
  const late = lazy(async () => ({ default: await loading }));
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, longestDelay, late);
    void loading
      .catch(() => late)
      .then((Page) => {
        clearTimeout(timer);
        resolve(Page);
      });
  });
}

/** Loads a page's code in advance. A failure shows when the page is opened. */
export function preloadPage({ definitions }: RouteTable, name: RouteName): void {
  definitions
    .get(name)
    ?.load()
    .catch(() => {});
}
