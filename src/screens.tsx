import { StrictMode } from 'react';
import { preload } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { App } from './app';
import { assets } from './gen/assets';
import type { SupportedLocale } from './gen_l10n/l10n';
import { whenIdle } from './platform/idle';
import { allowTranslation } from './platform/page_translation';
import { removeSplash } from './platform/splash';
import type { AppRoute, RouteName } from './router';
import { routeTable } from './router/route_table';
import { preloadType } from './shared/themes/load_type';
import type { Container } from './state';

const page = document.getElementById('root')!;
allowTranslation(page);
const root = createRoot(page, { onCaughtError: reportError });

export function runApp(container: Container, firstRoute: AppRoute): void {
  root.render(
    <StrictMode>
      <App container={container} firstRoute={firstRoute} onReady={removeSplash} />
    </StrictMode>,
  );
}

/** Preloads the first screen of somebody who is not logged in. */
export async function prepareWelcome(locale: SupportedLocale): Promise<void> {
  await loadPages('OnboardingRoute');
  // The start's next request goes first.
  await whenIdle();
  const { serviceIcon, logoRemoveBackground, onboarding } = assets;
  preloadPictures([serviceIcon, logoRemoveBackground, onboarding.signUp.onboarding01]);
  preloadType(locale);
}

/** Preloads the tabs and the first one's page, then the parts that can appear later. */
export async function prepareTabs(locale: SupportedLocale): Promise<void> {
  await loadPages('RouteContainer', 'GenerateRoute');
  preloadPictures([assets.items.diamondBlue, assets.items.diamondOrange, assets.serviceIcon]);
  preloadType(locale);
  await import('./features/gen_theme/presentation/lists/theme_browser');
}

function loadPages(...names: readonly RouteName[]): Promise<unknown> {
  return Promise.all(names.map((name) => routeTable.definitions.get(name)?.load()));
}

function preloadPictures(pictures: readonly string[]): void {
  for (const picture of pictures) preload(picture, { as: 'image', fetchPriority: 'high' });
}
