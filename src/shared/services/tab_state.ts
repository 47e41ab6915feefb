import { Listeners } from '@/platform/listeners';
import type { RouteName } from '@/router';
import { provider, stateProvider } from '@/state';

/** The route name of the tab that was tapped last. */
export const selectedTabNameProvider = stateProvider((): RouteName => 'GenerateRouterRoute', {
  name: 'selectedTabNameProvider',
  keepAlive: true,
});

/** The route name of a tab, each time it is tapped while it already shows. */
export const selectedActiveTabStreamProvider = provider(() => new Listeners<RouteName>(), {
  name: 'selectedActiveTabStreamProvider',
  keepAlive: 'device',
});

/** The route name of a tab, each time the user comes back to it. */
export const selectedNextTabStreamProvider = provider(() => new Listeners<RouteName>(), {
  name: 'selectedNextTabStreamProvider',
  keepAlive: 'device',
});

/** The scrolling element of the home feed that shows. */
export const scrollProvider = provider<{ current: HTMLElement | null }>(() => ({ current: null }), {
  name: 'scrollProvider',
  keepAlive: true,
});

export type TabType = 'home' | 'generate';

export const tabTypeProvider = stateProvider((): TabType => 'home', {
  name: 'tabTypeProvider',
  keepAlive: true,
});
