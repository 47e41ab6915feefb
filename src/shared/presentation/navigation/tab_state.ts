import { Listeners } from '@/platform/listeners';
import type { RouteName } from '@/router';
import { provider, stateProvider } from '@/state';

/**
 * The route name of the tab that was tapped last. A logout doesn't reset it: the Create tab would take
 * that for a return.
 */
export const selectedTabNameProvider = stateProvider((): RouteName => 'GenerateRouterRoute', {
  name: 'selectedTabNameProvider',
  keepAlive: 'device',
});

/** Emits the route name of the active tab when it is tapped again. */
export const selectedActiveTabStreamProvider = provider(() => new Listeners<RouteName>(), {
  name: 'selectedActiveTabStreamProvider',
  keepAlive: 'device',
});

/** Emits a tab's route name each time the user returns to it. */
export const selectedNextTabStreamProvider = provider(() => new Listeners<RouteName>(), {
  name: 'selectedNextTabStreamProvider',
  keepAlive: 'device',
});

/** The scrolling element of the home feed that is visible. */
export const scrollProvider = provider<{ current: HTMLElement | null }>(() => ({ current: null }), {
  name: 'scrollProvider',
  keepAlive: true,
});
