import type { Analytics, EventProperties } from '@/platform/cloud/analytics';
import { provider } from '@/state';
import { analyticsProvider } from '../device_providers';
import { type AnalyticsEvent, eventNames } from './analytics_event';

/** Product analytics. All calls return at once and never throw. */
export class AmplitudeService {
  constructor(private readonly client: Analytics) {}

  /** Without a key, nothing is ever sent. */
  init(apiKey: string | undefined): void {
    if (apiKey) this.client.start(apiKey);
  }

  logEvent(event: AnalyticsEvent, properties?: EventProperties): void {
    this.client.logEvent(eventNames[event], properties);
  }

  setUserProperty(key: string, value: string): void {
    this.client.setUserProperty(key, value);
  }
}

export const amplitudeServiceProvider = provider(
  (ref) => new AmplitudeService(ref.watch(analyticsProvider)),
  { name: 'amplitudeServiceProvider' },
);
