import '@/shared/themes/global.css';
import { createRoot } from 'react-dom/client';
import { lookupL10n, resolveLocale } from '@/gen_l10n/l10n';
import { createAnalytics } from '@/platform/cloud/analytics';
import { createCrashReporter } from '@/platform/cloud/crash';
import { createDocuments } from '@/platform/cloud/documents';
import { openPreferences } from '@/platform/preferences';
import { AppRouter } from '@/router';
import { connectBrowserHistory } from '@/router/browser_history';
import { RouterView } from '@/router/router_view';
import { appSettingsProvider, loadSettings } from '@/shared/config/app_settings';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { initialL10nProvider } from '@/shared/l10n/l10n_provider';
import {
  analyticsProvider,
  crashReporterProvider,
  documentsProvider,
} from '@/shared/services/device_providers';
import { AppLook } from '@/shared/themes/app_look';
import { Container, override } from '@/state';
import { ProviderScope } from '@/state/react';
import { GalleryPage } from './gallery_page';

const locale = resolveLocale([new URLSearchParams(location.search).get('language') ?? 'en']);
document.documentElement.lang = locale;
const settings = await loadSettings();
const cloud = { cloudHost: settings.cloudHost, platform: 'web' };
const container = new Container([
  override(appSettingsProvider, settings),
  override(preferenceProvider, await openPreferences()),
  override(initialL10nProvider, await lookupL10n(locale)),
  override(crashReporterProvider, createCrashReporter(cloud)),
  override(documentsProvider, createDocuments(cloud)),
  override(analyticsProvider, createAnalytics(cloud)),
]);

const gallery = { name: 'Gallery', args: {} };
const router = new AppRouter(
  {
    definitions: new Map([[gallery.name, { load: async () => GalleryPage }]]),
    root: new Set([gallery.name]),
    tabs: [],
    tabHost: gallery,
  },
  container,
);
await router.start([gallery]);
connectBrowserHistory(router);

createRoot(document.getElementById('root')!).render(
  <ProviderScope container={container}>
    <AppLook />
    <RouterView router={router} />
  </ProviderScope>,
);
