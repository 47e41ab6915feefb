import './shared/themes/global.css';
import { hasHadSession } from './features/auth/state/sign_up_step';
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
import { isOutdated, openSecureStore } from './platform/secure_store';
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

// React is not imported here: it loads while start-up waits for the service.
const screensToCome = import('./screens');
const textsToCome = lookupL10n(locale);
// A failure is handled by the step that needs the result.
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

/** Starts everything in a fixed order, then opens the first screen. */
async function openClient(
  settings: AppSettings,
  settingsConfirmed: Promise<void>,
  cloud: CloudSettings,
  crashReporter: CrashReporter,
): Promise<void> {
  const preferences = await openPreferences();
  const secureStore = openSecureStore(hasHadSession(preferences) && !isOutdated('refresh'));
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
  // The later steps prepare while the service answers.
  preconnect([settings.apiHost, settings.cloudHost]);
  prepareLikelyScreen(launch).catch(() => {});
  const remoteConfig = createRemoteConfig(cloud, configLimits);
  remoteConfig.prefetch();
  const storeConnection = connectStore();
  const [firstRoute] = await Promise.all([routeToCome, settingsConfirmed]);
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

/** The stored session suggests the first screen long before the service confirms it. */
async function prepareLikelyScreen(launch: Container): Promise<void> {
  const { refresh } = await launch.notifier(currentCredentialProvider).load();
  const { prepareTabs, prepareWelcome } = await screensToCome;
  await (refresh === '' ? prepareWelcome(locale) : prepareTabs(locale));
}

function reportUncaughtErrors(crashReporter: CrashReporter): void {
  addEventListener('error', ({ error }) => {
    // Browsers also report mere warnings this way, for instance about a delayed `ResizeObserver`.
    if (error) crashReporter.record(error, { fatal: true });
  });
  addEventListener('unhandledrejection', ({ reason }) => {
    crashReporter.record(reason, { fatal: false });
  });
}

watchLaunchFragment();
main().catch(showStartFailure);
