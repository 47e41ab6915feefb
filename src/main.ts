import './shared/themes/global.css';
import { lookupL10n, resolveLocale } from './gen_l10n/l10n';
import { devicePlatform } from './platform/app_info';
import { createAnalytics } from './platform/cloud/analytics';
import { createAttribution } from './platform/cloud/attribution';
import type { CloudSettings } from './platform/cloud/cloud_service';
import { type CrashReporter, createCrashReporter } from './platform/cloud/crash';
import { createDocuments } from './platform/cloud/documents';
import { createPush } from './platform/cloud/push';
import { createRemoteConfig } from './platform/cloud/remote_config';
import { watchLaunchFragment } from './platform/launch_fragment';
import { preferredLocales } from './platform/locale';
import { connectStore, openStore } from './platform/object_store/object_store';
import { preconnect } from './platform/preconnect';
import { openPreferences } from './platform/preferences';
import { openSecureStore } from './platform/secure_store';
import { goEdgeToEdge } from './platform/system_bars';
import { type AppSettings, appSettingsProvider, loadSettings } from './shared/config/app_settings';
import { preferenceProvider } from './shared/config/preference_provider';
import { initialL10nProvider } from './shared/l10n/l10n_provider';
import { currentCredentialProvider } from './shared/network/session';
import { AmplitudeService } from './shared/services/analytics/amplitude_service';
import { AppBadgeCounter, countPushMessage } from './shared/services/app_badge_counter';
import {
  analyticsProvider,
  attributionProvider,
  contestBonusHistoryBoxProvider,
  crashReporterProvider,
  documentsProvider,
  loginHistoryBoxProvider,
  pushProvider,
  remoteConfigProvider,
  secureStoreProvider,
} from './shared/services/device_providers';
import { getInitialRoute } from './splash_check';
import { showStartFailure } from './start_failure';
import { Container, override } from './state';

const configLimits = { fetchTimeout: 10_000, minimumFetchInterval: 3_600_000 };
const locale = resolveLocale(preferredLocales());

// Nothing that draws is imported here: it loads and runs while start-up waits for its answers.
const screensToCome = import('./screens');
const textsToCome = lookupL10n(locale);
// Their failure counts at the step that needs them.
void Promise.allSettled([screensToCome, textsToCome]);

async function main(): Promise<void> {
  const { content: settings, confirmed } = await loadSettings();
  const cloud: CloudSettings = { cloudHost: settings.cloudHost, platform: devicePlatform() };
  const crashReporter = createCrashReporter(cloud);
  crashReporter.setCollection(settings.crashCollection);
  reportUncaughtErrors(crashReporter);
  try {
    await openClient(settings, confirmed, cloud, crashReporter);
  } catch (error) {
    crashReporter.record(error, { fatal: false });
    throw error;
  }
}

/** Brings everything up in a fixed order, each step awaited, and opens the first screen. */
async function openClient(
  settings: AppSettings,
  settingsConfirmed: Promise<void>,
  cloud: CloudSettings,
  crashReporter: CrashReporter,
): Promise<void> {
  const preferences = await openPreferences();
  const secureStore = openSecureStore();
  const push = createPush(cloud, secureStore);
  const badgeCounter = new AppBadgeCounter(preferences);
  push.onBackgroundMessage((message) => countPushMessage(badgeCounter, message));
  const analytics = createAnalytics(cloud);
  new AmplitudeService(analytics).init(settings.analyticsApiKey);

  const known = [
    override(appSettingsProvider, settings),
    override(secureStoreProvider, secureStore),
  ];
  const launch = new Container(known);
  const routeToCome = getInitialRoute(launch, settingsConfirmed);
  // The wait for the service's answers is the time to get ready what the later steps need.
  preconnect([settings.apiHost, settings.cloudHost]);
  prepareLikelyScreen(launch).catch(() => {});
  const remoteConfig = createRemoteConfig(cloud, configLimits);
  remoteConfig.prefetch();
  const storeConnection = connectStore();
  const firstRoute = await routeToCome;
  launch.dispose();

  await remoteConfig.fetchAndActivate().catch((error) => console.debug(String(error)));

  const store = await openStore(storeConnection);
  const container = new Container([
    ...known,
    override(preferenceProvider, preferences),
    override(remoteConfigProvider, remoteConfig),
    override(loginHistoryBoxProvider, store.loginHistory),
    override(contestBonusHistoryBoxProvider, store.contestBonusHistory),
    override(crashReporterProvider, crashReporter),
    override(documentsProvider, createDocuments(cloud)),
    override(analyticsProvider, analytics),
    override(attributionProvider, createAttribution(cloud)),
    override(pushProvider, push),
    override(initialL10nProvider, await textsToCome),
  ]);

  (await screensToCome).runApp(container, firstRoute);
  goEdgeToEdge();
}

/** The stored session tells which screen will be the first, long before the service confirms it. */
async function prepareLikelyScreen(launch: Container): Promise<void> {
  const { refresh } = await launch.notifier(currentCredentialProvider).load();
  const { prepareTabs, prepareWelcome } = await screensToCome;
  await (refresh === '' ? prepareWelcome(locale) : prepareTabs(locale));
}

function reportUncaughtErrors(crashReporter: CrashReporter): void {
  addEventListener('error', ({ error }) => {
    // Browsers also send mere notices this way, as of an observer that gets its turn a frame later.
    if (error) crashReporter.record(error, { fatal: true });
  });
  addEventListener('unhandledrejection', ({ reason }) => {
    crashReporter.record(reason, { fatal: false });
  });
}

watchLaunchFragment();
main().catch(showStartFailure);
