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

/** How the cloud services know this application. */
interface PlatformOptions {
  readonly apiKey: string;
  readonly appId: string;
  readonly messagingSenderId: string;
  readonly projectId: string;
  readonly storageBucket: string;
}

/** Hosts are origins without a slash at the end; a request's path is appended. */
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

/** All that differs between one backend and another. */
export interface AppSettings extends AppEnv {
  readonly statusHost: string;
  /** Where generated pictures lie. */
  readonly storageHost: string;
  readonly cloudHost: string;
  readonly translationHost: string;
  /** The window in which people choose their Google or Apple account. */
  readonly accountWindowUrl: string;
  /** The address that confirmation codes are mailed from. */
  readonly confirmationSender: string;
  /** The service's public web address, for links that people share. */
  readonly webBaseUrl: string;
  readonly storeListingUrl: string;
  readonly communityChatUrl: string;
  readonly xAccountUrl: string;
  /** Where X and LINE take a message to share. Either may have the scheme of its application. */
  readonly xComposerUrl: string;
  readonly lineShareUrl: string;
  /** Where people object to the removal of a post, and how that address is written for them. */
  readonly objectionFormUrl: string;
  readonly objectionFormDisplayLink: string;
  readonly reviewerAccountIds: readonly string[];
  /** The five themes whose cards fit the tutorial's scripts, in the scripts' order. */
  readonly tutorialThemeIds: readonly string[];
  /** The keys of install attribution and analytics; a service without its key stays off. */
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
