import { deviceTexts } from '../device_texts';
import type { CloudSettings } from './cloud_service';

type ConfigValue = string | number | boolean;
type ConfigValues = Readonly<Record<string, ConfigValue>>;

/**
 * Values that the service's operators change without a release. A missing key reads as false, 0 or
 * "".
 */
export interface RemoteConfig {
  /** Starts the request early. Its values apply only after the next `fetchAndActivate`. */
  prefetch(): void;
  /**
   * Fetches and applies the current values, unless the stored ones are recent. Those stay after a
   * failure.
   */
  fetchAndActivate(): Promise<void>;
  getBool(key: string): boolean;
  getInt(key: string): number;
  getText(key: string): string;
}

/** Both in milliseconds. */
export interface FetchLimits {
  readonly fetchTimeout: number;
  readonly minimumFetchInterval: number;
}

interface HeldConfig {
  readonly host: string;
  readonly fetchedAt: number;
  readonly values: ConfigValues;
}

const storageKey = 'velmora.remote_config';

export function createRemoteConfig(
  { cloudHost }: CloudSettings,
  { fetchTimeout, minimumFetchInterval }: FetchLimits,
): RemoteConfig {
  let held = readHeld(cloudHost);
  let prefetched: Promise<ConfigValues> | undefined;

  const isFresh = () => {
    const age = Date.now() - (held?.fetchedAt ?? 0);
    // The age is negative if the device's clock was set back.
    return age >= 0 && age < minimumFetchInterval;
  };

  const fetchValues = async () => {
    const answer = await fetch(`${cloudHost}/cloud/config`, {
      signal: AbortSignal.timeout(fetchTimeout),
    });
    if (!answer.ok) throw new Error(`The remote configuration answered ${answer.status}`);
    const values: unknown = await answer.json();
    if (!isConfig(values)) throw new TypeError('The remote configuration is no object');
    return values;
  };

  const prefetch = () => {
    if (isFresh()) return;
    prefetched = fetchValues();
    // A failure is handled where the values are awaited.
    prefetched.catch(() => {});
  };

  const fetchAndActivate = async () => {
    if (isFresh()) return;
    const valuesToCome = prefetched ?? fetchValues();
    prefetched = undefined;
    const values = await valuesToCome;
    held = { host: cloudHost, fetchedAt: Date.now(), values };
    deviceTexts.setItem(storageKey, JSON.stringify(held));
  };

  return { prefetch, fetchAndActivate, ...typedGetters(() => held?.values ?? {}) };
}

/** Fixed values, for tests. */
export function fixedRemoteConfig(values: ConfigValues = {}): RemoteConfig {
  return { prefetch() {}, fetchAndActivate: async () => {}, ...typedGetters(() => values) };
}

function typedGetters(
  values: () => ConfigValues,
): Pick<RemoteConfig, 'getBool' | 'getInt' | 'getText'> {
  const getText = (key: string) => String(values()[key] ?? '');
  return {
    getText,
    // The operators' console may store any value as a text.
    getBool: (key) => getText(key).toLowerCase() === 'true',
    getInt: (key) => Math.trunc(Number(getText(key))) || 0,
  };
}

function isConfig(json: unknown): json is ConfigValues {
  return typeof json === 'object' && json !== null && !Array.isArray(json);
}

/** Ignores the values of another backend that the client has used before, and unreadable ones. */
function readHeld(host: string): HeldConfig | undefined {
  try {
    const held: HeldConfig | null = JSON.parse(deviceTexts.getItem(storageKey) ?? 'null');
    return held?.host === host ? held : undefined;
  } catch {
    return undefined;
  }
}
