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

const root = createRoot(document.getElementById('root')!, { onCaughtError: reportError });

export function runApp(container: Container, firstRoute: AppRoute): void {
  root.render(
    <StrictMode>
      <App container={container} firstRoute={firstRoute} onReady={removeSplash} />
    </StrictMode>,
  );
}

/** Gets what somebody who is not signed in sees at once. */
export function prepareWelcome(): void {
  preloadPage(routeTable, 'OnboardingRoute');
  const { serviceIcon, logoRemoveBackground, onboarding } = assets;
  preloadPictures([serviceIcon, logoRemoveBackground, onboarding.signUp.onboarding01]);
  preloadType();
}

/** Gets the tabs' frame and the tab that it opens with. */
export function prepareTabs(): void {
  preloadPage(routeTable, 'RouteContainer');
  preloadPage(routeTable, 'GenerateRoute');
  import('./features/gen_theme/presentation/lists/theme_browser').catch(() => {});
  preloadPictures([assets.items.diamondBlue, assets.items.diamondOrange, assets.serviceIcon]);
  preloadType();
}

function preloadPictures(pictures: readonly string[]): void {
  for (const picture of pictures) preload(picture, { as: 'image', fetchPriority: 'high' });
}

/** The Latin letters of the document's type, which a browser would ask for only when it lays out a text. */
function preloadType(): void {
  const { fontFamily } = getComputedStyle(document.documentElement);
  for (const weight of [400, 700])
    document.fonts.load(`${weight} 1em ${fontFamily}`).catch(() => {});
}
