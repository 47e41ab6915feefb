import type { EventProperties } from './analytics';
import { type CloudSettings, postToCloud } from './cloud_service';
import { installationId } from './installation_id';

interface AttributionKeys {
  readonly devKey: string;
  readonly appId: string;
}

/** Where this installation came from, as the service reports it. */
interface ConversionData {
  readonly payload: Readonly<Record<string, unknown>>;
}

/** Install attribution: which campaign led to an installation, and what its user did afterwards. */
export interface Attribution {
  start(keys: AttributionKeys, onConversion: (data: ConversionData) => void): Promise<void>;
  /** Returns at once. Events before `start` are dropped. */
  logEvent(name: string, properties?: EventProperties): void;
}

export function createAttribution(settings: CloudSettings): Attribution {
  let keys: AttributionKeys | undefined;
  const send = (content: object) => {
    const { platform } = settings;
    const body = { ...keys, platform, installationId: installationId(), ...content };
    return postToCloud(settings, 'attribution', body, { keepalive: true });
  };
  return {
    async start(given, onConversion) {
      keys = given;
      onConversion((await send({})) as ConversionData);
    },
    logEvent(name, properties) {
      if (keys) send({ event: { name, properties } }).catch(() => {});
    },
  };
}
