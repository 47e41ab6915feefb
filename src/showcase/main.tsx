/*
 * Starts the showcase as a page of its own: it loads the settings, builds the services from them,
 * puts both into a state container, starts a router over a few pages and only then renders. The
 * order matters, as each step takes what the one before has made. The top-level awaits hold back
 * the first render until everything is ready.
 */
import '@/shared/themes/global.css';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { lookupL10n, resolveLocale } from '@/gen_l10n/l10n';
import { createAnalytics } from '@/platform/cloud/analytics';
import { createCrashReporter } from '@/platform/cloud/crash';
import { createDocuments } from '@/platform/cloud/documents';
import { createRemoteConfig } from '@/platform/cloud/remote_config';
import { openPreferences } from '@/platform/preferences';
import { AppRouter, type RouteDefinition, type RouteName } from '@/router';
import { connectBrowserHistory } from '@/router/browser_history';
import { RouterView } from '@/router/router_view';
import { appSettingsProvider, loadSettings } from '@/shared/config/app_settings';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { initialL10nProvider } from '@/shared/l10n/l10n_provider';
import { OverlayRootPage } from '@/shared/presentation/pip/overlay_root_page';
import {
  analyticsProvider,
  crashReporterProvider,
  documentsProvider,
  remoteConfigProvider,
} from '@/shared/services/device_providers';
import { AppLook } from '@/shared/themes/app_look';
import { Container, override } from '@/state';
import { ProviderScope } from '@/state/react';
import { FloatingPage } from './pages/floating_page';
import { MasonryPage } from './pages/masonry_page';
import { ShowcasePage } from './showcase_page';
import { type ShowcasePageName, showcaseRoute } from './showcase_route';

/**
 * `?language=ja` asks for Japanese; without the parameter English is asked for.
 */
const locale = resolveLocale([new URLSearchParams(location.search).get('language') ?? 'en']);
const { content: settings } = await loadSettings();
const cloud = { cloudHost: settings.cloudHost, platform: 'web' };
/**
 * An interval of 0 lets each load fetch fresh values instead of reusing stored ones; the fetch may
 * take up to five seconds.
 */
const remoteConfig = createRemoteConfig(cloud, { fetchTimeout: 5000, minimumFetchInterval: 0 });
await remoteConfig.fetchAndActivate();
/**
 * The overrides hold finished values, awaited here, so that pages can read them synchronously from
 * their first render.
 */
const container = new Container([
  override(appSettingsProvider, settings),
  override(preferenceProvider, await openPreferences()),
  override(initialL10nProvider, await lookupL10n(locale)),
  override(crashReporterProvider, createCrashReporter(cloud)),
  override(documentsProvider, createDocuments(cloud)),
  override(analyticsProvider, createAnalytics(cloud)),
  override(remoteConfigProvider, remoteConfig),
]);

const showcase = showcaseRoute('Showcase');
/**
 * The keys are the names that routes carry, so a page must be entered here before a route can lead
 * to it. Each `load` is async but returns a component that is already imported.
 */
const pages = new Map<RouteName, RouteDefinition>([
  [showcase.name, { load: async () => ShowcasePage }],
  [showcaseRoute('FloatingPage').name, { load: async () => FloatingPage }],
  [showcaseRoute('MasonryPage').name, { load: async () => MasonryPage }],
  ['OverlayRootRoute', { load: async () => OverlayRootPage }],
]);
/**
 * With no tabs, every page is a root page, and the set is taken from the map so that the two can't
 * drift apart.
 */
const router = new AppRouter(
  { definitions: pages, root: new Set(pages.keys()), tabs: [], tabHost: showcase },
  container,
);
// `?page=MasonryPage` opens that page alone.
const alone = new URLSearchParams(location.search).get('page');
// The first route is in place before the browser's history is connected and before anything is
// drawn.
await router.start([alone === null ? showcase : showcaseRoute(alone as ShowcasePageName)]);
connectBrowserHistory(router);

createRoot(document.getElementById('root')!).render(
  <StrictMode>
    <ProviderScope container={container}>
      <AppLook />
      <RouterView router={router} />
    </ProviderScope>
  </StrictMode>,
);
