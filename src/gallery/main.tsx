/*
 * Starts the gallery as a web page of its own, using the client's providers, router and theme. The
 * steps run in sequence through top-level awaits: settings first, then the services built from
 * them, then the container, the router and at last the rendering. Each later step uses what an
 * earlier one made, so the order matters.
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
import { GalleryPage } from './gallery_page';
import { type GalleryPageName, galleryRoute } from './gallery_route';
import { FloatingPage } from './pages/floating_page';
import { MasonryPage } from './pages/masonry_page';

/**
 * The language comes from the address: ?language=ja asks for 'ja', and without the parameter it is
 * 'en'.
 */
const locale = resolveLocale([new URLSearchParams(location.search).get('language') ?? 'en']);
const { content: settings } = await loadSettings();
const cloud = { cloudHost: settings.cloudHost, platform: 'web' };
/**
 * The interval of 0 lets each page load fetch the config anew. It is activated before the
 * container exists, so the first render already sees the fetched values.
 */
const remoteConfig = createRemoteConfig(cloud, { fetchTimeout: 5000, minimumFetchInterval: 0 });
await remoteConfig.fetchAndActivate();
/**
 * These providers get their values from here, so they must be overridden before anything reads
 * them.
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

const gallery = galleryRoute('Gallery');
/**
 * The pages are already imported, and the async functions only fit them to the loader shape that
 * the router expects. OverlayRootRoute keeps the client's own route name, so shared code that
 * opens it finds a page here too.
 */
const pages = new Map<RouteName, RouteDefinition>([
  [gallery.name, { load: async () => GalleryPage }],
  [galleryRoute('FloatingPage').name, { load: async () => FloatingPage }],
  [galleryRoute('MasonryPage').name, { load: async () => MasonryPage }],
  ['OverlayRootRoute', { load: async () => OverlayRootPage }],
]);
/**
 * There are no tabs, so each page in the map is also listed as a root page.
 */
const router = new AppRouter(
  { definitions: pages, root: new Set(pages.keys()), tabs: [], tabHost: gallery },
  container,
);
// `?page=MasonryPage` opens that page alone.
const alone = new URLSearchParams(location.search).get('page');
// The value of ?page has to be a name from the map above, since the cast does not check it at run
// time.
await router.start([alone === null ? gallery : galleryRoute(alone as GalleryPageName)]);
// Connected after start, when the router already has its first page.
connectBrowserHistory(router);

createRoot(document.getElementById('root')!).render(
  <StrictMode>
    <ProviderScope container={container}>
      <AppLook />
      <RouterView router={router} />
    </ProviderScope>
  </StrictMode>,
);
