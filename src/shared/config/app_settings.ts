import { type HeldFile, openHeldFile } from '@/platform/held_file';
import {
  flagAt,
  type JsonMap,
  jsonMap,
  listAt,
  mapAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { overriddenProvider, provider } from '@/state';

/** The application's credentials for the cloud services. */
interface PlatformOptions {
  readonly apiKey: string;
  readonly appId: string;
  readonly messagingSenderId: string;
  readonly projectId: string;
  readonly storageBucket: string;
}

/** Hosts are origins without a trailing slash, to which a request's path is appended. */
export interface AppEnv {
  readonly apiHost: string;
  /** Ends in "/ws". */
  readonly webSocketHost: string;
  readonly preProcessHost: string;
  readonly depthPreProcessHost: string;
  readonly platform: PlatformOptions;
  readonly crashCollection: boolean;
  readonly enableNurture: boolean;
}

/** Everything that depends on the backend. */
export interface AppSettings extends AppEnv {
  readonly statusHost: string;
  /** Where generated pictures are stored. */
  readonly storageHost: string;
  readonly cloudHost: string;
  readonly translationHost: string;
  /** The page that opens in a window to choose a Google or Apple account. */
  readonly accountWindowUrl: string;
  /** The address that confirmation codes are mailed from. */
  readonly confirmationSender: string;
  /** The service's public web address, for links that people share. */
  readonly webBaseUrl: string;
  readonly storeListingUrl: string;
  readonly communityChatUrl: string;
  readonly xAccountUrl: string;
  /** The pages that share a text on X and LINE. Either may use the scheme of its application. */
  readonly xComposerUrl: string;
  readonly lineShareUrl: string;
  /** The form to object to the removal of a post, and its address as shown to people. */
  readonly objectionFormUrl: string;
  readonly objectionFormDisplayLink: string;
  readonly reviewerAccountIds: readonly string[];
  /** The five themes whose cards fit the tutorial's scripts, in the scripts' order. */
  readonly tutorialThemeIds: readonly string[];
  /** The keys of install attribution and analytics. A service without its key stays off. */
  readonly attributionDevKey: string | undefined;
  readonly attributionAppId: string | undefined;
  readonly analyticsApiKey: string | undefined;
}

export const appSettingsProvider = overriddenProvider<AppSettings>('appSettingsProvider');

export const appEnvProvider = provider<AppEnv>((ref) => ref.watch(appSettingsProvider), {
  name: 'appEnvProvider',
});

export function loadSettings(): Promise<HeldFile<AppSettings>> {
  return openHeldFile('/settings.json', (text) => readSettings(jsonMap(JSON.parse(text))));
}

export function readSettings(json: JsonMap): AppSettings {
  try {
    return {
      apiHost: textAt(json, 'apiHost'),
      webSocketHost: textAt(json, 'webSocketHost'),
      preProcessHost: textAt(json, 'preProcessHost'),
      depthPreProcessHost: textAt(json, 'depthPreProcessHost'),
      platform: readPlatformOptions(mapAt(json, 'platform')),
      crashCollection: flagAt(json, 'crashCollection'),
      enableNurture: flagAt(json, 'enableNurture'),
      statusHost: textAt(json, 'statusHost'),
      storageHost: textAt(json, 'storageHost'),
      cloudHost: textAt(json, 'cloudHost'),
      translationHost: textAt(json, 'translationHost'),
      accountWindowUrl: textAt(json, 'accountWindowUrl'),
      confirmationSender: textAt(json, 'confirmationSender'),
      webBaseUrl: textAt(json, 'webBaseUrl'),
      storeListingUrl: textAt(json, 'storeListingUrl'),
      communityChatUrl: textAt(json, 'communityChatUrl'),
      xAccountUrl: textAt(json, 'xAccountUrl'),
      xComposerUrl: textAt(json, 'xComposerUrl'),
      lineShareUrl: textAt(json, 'lineShareUrl'),
      objectionFormUrl: textAt(json, 'objectionFormUrl'),
      objectionFormDisplayLink: textAt(json, 'objectionFormDisplayLink'),
      reviewerAccountIds: listAt(json, 'reviewerAccountIds', String),
      tutorialThemeIds: listAt(json, 'tutorialThemeIds', String),
      attributionDevKey: optionalTextAt(json, 'AF_DEV_KEY'),
      attributionAppId: optionalTextAt(json, 'AF_APP_ID'),
      analyticsApiKey: optionalTextAt(json, 'AMPLITUDE_API_KEY'),
    };
  } catch (error) {
    throw new Error(
      `The settings file is incomplete. ${error instanceof Error ? error.message : ''}`,
    );
  }
}

function readPlatformOptions(json: JsonMap): PlatformOptions {
  return {
    apiKey: textAt(json, 'apiKey'),
    appId: textAt(json, 'appId'),
    messagingSenderId: textAt(json, 'messagingSenderId'),
    projectId: textAt(json, 'projectId'),
    storageBucket: textAt(json, 'storageBucket'),
  };
}

/** What the staff's debug page shows: no keys. */
export function displayString(env: AppEnv): string {
  const { apiHost, webSocketHost, preProcessHost, enableNurture } = env;
  const entries = Object.entries({ apiHost, webSocketHost, preProcessHost, enableNurture });
  return `${entries.map(([name, value]) => `    [${name}]\n    ${value}\n`).join('\n')}  `;
}
