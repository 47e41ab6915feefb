import { StrictMode } from 'react';
import { preload } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { App } from './app';
import { assets } from './gen/assets';
import { removeSplash } from './platform/splash';
import type { AppRoute } from './router';
import { preloadPage } from './router/load_page';
import { routeTable } from './router/route_table';
import type { Container } from './state';

export function runApp(container: Container, firstRoute: AppRoute): void {
  createRoot(document.getElementById('root')!, { onCaughtError: reportError }).render(
    <StrictMode>
      <App container={container} firstRoute={firstRoute} onReady={removeSplash} />
    </StrictMode>,
  );
}

/** Gets what somebody who is not signed in sees at once. */
export function prepareWelcome(): void {
  preloadPage(routeTable, 'OnboardingRoute');
  const { serviceIcon, logoRemoveBackground, onboarding } = assets;
  for (const picture of [serviceIcon, logoRemoveBackground, onboarding.signUp.onboarding01]) {
    preload(picture, { as: 'image', fetchPriority: 'high' });
  }
}

/** Gets the tabs' frame and the tab that it opens with. */
export function prepareTabs(): void {
  preloadPage(routeTable, 'RouteContainer');
  preloadPage(routeTable, 'GenerateRoute');
}
