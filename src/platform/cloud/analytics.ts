import { onPause } from '../app_life';
import { type CloudSettings, type PostOptions, postToCloud } from './cloud_service';
import { installationId } from './installation_id';

export type EventProperties = Readonly<Record<string, string | number | boolean>>;

/** Product analytics. Every call returns at once and none throws. */
export interface Analytics {
  /** Events before this call are dropped. */
  start(apiKey: string): void;
  logEvent(name: string, properties?: EventProperties): void;
  setUserProperty(key: string, value: string): void;
}

interface AnalyticsEvent {
  readonly name: string;
  readonly properties?: EventProperties;
  readonly at: Date;
}

const fullBatch = 30;
const longestWait = 10_000;
/** The number of events kept while the service can't be reached. The oldest are dropped first. */
const mostWaiting = 500;

export function createAnalytics(settings: CloudSettings): Analytics {
  return new BatchingAnalytics(settings);
}

class BatchingAnalytics implements Analytics {
  readonly #settings: CloudSettings;
  #apiKey: string | undefined;
  #events: AnalyticsEvent[] = [];
  #userProperties: Record<string, string> = {};
  #timer: ReturnType<typeof setTimeout> | undefined;

  constructor(settings: CloudSettings) {
    this.#settings = settings;
  }

  start(apiKey: string): void {
    if (!this.#apiKey) onPause(() => this.#flush({ keepalive: true }));
    this.#apiKey = apiKey;
  }

  logEvent(name: string, properties?: EventProperties): void {
    if (!this.#apiKey) return;
    this.#events.push({ name, properties, at: new Date() });
    if (this.#events.length === fullBatch) this.#flush();
    else this.#flushSoon();
  }

  setUserProperty(key: string, value: string): void {
    if (!this.#apiKey) return;
    this.#userProperties[key] = value;
    this.#flushSoon();
  }

  #flushSoon(): void {
    this.#timer ??= setTimeout(() => this.#flush(), longestWait);
  }

  #flush(options?: PostOptions): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;

    const properties = this.#userProperties;
    this.#userProperties = {};
    if (Object.keys(properties).length > 0) {
      this.#send('user-properties', { properties }, options).catch(() => {
        this.#userProperties = { ...properties, ...this.#userProperties };
      });
    }

    const events = this.#events;
    this.#events = [];
    if (events.length > 0) {
      this.#send('events', { events }, options).catch(() => {
        this.#events = [...events, ...this.#events].slice(-mostWaiting);
      });
    }
  }

  #send(path: string, content: object, options?: PostOptions): Promise<unknown> {
    const body = { apiKey: this.#apiKey, installationId: installationId(), ...content };
    return postToCloud(this.#settings, path, body, options);
  }
}
