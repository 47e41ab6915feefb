/*
 * Creates the router, starts it with the first route and connects it to the browser and the
 * device. Mounting starts the router, and deep links are set up after that start has finished. A
 * separate effect holds the listeners for as long as the component stays mounted. The back button
 * goes to the router first, and leaves for the home screen if the router's `back` reports nothing
 * done.
 */
import { useEffect, useState } from 'react';
import { initDeepLink } from './features/common/presentation/links/init_deep_link';
import { leaveToHomeScreen, onBackButton, onReconnect } from './platform/app_life';
import { forgetRequests } from './platform/launch_fragment';
import { type AppRoute, AppRouter } from './router';
import { connectBrowserHistory } from './router/browser_history';
import { routeTable } from './router/route_table';
import { RouterView } from './router/router_view';
import { AuthPrefsDataSource } from './shared/config/auth_prefs_data_source';
import { useOnMount } from './shared/hooks/use_on_mount';
import { followDeviceLanguage } from './shared/l10n/follow_device_language';
import { scrolledByKeys } from './shared/presentation/gestures/scrolled_by_keys';
import { reloadBrokenPictures } from './shared/presentation/pictures/reload_broken_pictures';
import { startAttribution } from './shared/services/analytics/start_attribution';
import { AppLook } from './shared/themes/app_look';
import { reloadFailedFonts } from './shared/themes/reload_failed_fonts';
import { type Container, personalSignalProvider } from './state';
import { ProviderScope } from './state/react';

interface AppProps {
  readonly container: Container;
  readonly firstRoute: AppRoute;
  /** Called when the first screen has been rendered. */
  readonly onReady: () => void;
}

/** The root component: the colour theme, the language and all screens. */
export function App({ container, firstRoute, onReady }: AppProps) {
  // The function form makes one router for the component's lifetime; a new one at each render
  // would lose the navigation state.
  const [router] = useState(() => new AppRouter(routeTable, container));

  useOnMount(() => {
    void router.start([firstRoute]).then(() => {
      // Waits for the next animation frame, so `onReady` isn't called in the same step in which
      // the start resolves.
      requestAnimationFrame(onReady);
      initDeepLink(router, container);
    });
    startAttribution(container);
  });
  useEffect(() => {
    // Who logs in next gets only what has waited for a log-in.
    const forget = () => {
      // Without `tabs`, the requests are kept for the log-in to come.
      if (router.tabs) forgetRequests();
    };
    const stops = [
      connectBrowserHistory(router),
      followDeviceLanguage(container),
      onBackButton(() => router.back() || leaveToHomeScreen()),
      onReconnect(reloadBrokenPictures),
      onReconnect(reloadFailedFonts),
      container.listen(personalSignalProvider, forget),
      AuthPrefsDataSource.onAccountChange(() => {
        // This must come before the reload, after which the next account could otherwise receive
        // the requests of the previous one.
        forget();
        location.reload();
      }),
      scrolledByKeys(),
    ];
    // Each entry of `stops` is a function that ends its listener, so a new subscription belongs in
    // that list to be ended here too.
    return () => {
      for (const stop of stops) stop();
    };
  }, [router, container]);

  return (
    <ProviderScope container={container}>
      <AppLook />
      <RouterView router={router} />
    </ProviderScope>
  );
}
