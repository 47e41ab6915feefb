import type { Preferences } from '@/platform/preferences';
import type { SecureStore } from '@/platform/secure_store';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { textAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { asyncProvider, provider } from '@/state';
import { secureStoreProvider } from './device_providers';

const registered = 'alreadyRegisteredDeviceId';

/** Tells the backend which device the account is used on. The backend makes up the device's id. */
export class DeviceIdManager {
  #last: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly client: AppHttpClient,
    private readonly preferences: Preferences,
    private readonly secureStore: SecureStore,
  ) {}

  /** One at a time: two registrations without an id would make two devices of one. */
  registerDeviceId(language: string): Promise<void> {
    const registration = this.#last.then(() => this.#register(language));
    this.#last = registration.catch(() => {});
    return registration;
  }

  /** Until it has succeeded once on this installation. */
  async registerDeviceIdOneTime(language: string): Promise<void> {
    if (this.preferences.getBool(registered)) return;
    await this.registerDeviceId(language);
    await this.preferences.set(registered, true);
  }

  async #register(language: string): Promise<void> {
    const known = (await this.secureStore.read('deviceId')) ?? null;
    const answer = await this.client.put('user/initial/', { device_id: known, language });
    await this.secureStore.write('deviceId', textAt(answer, 'device_id'));
  }
}

export const deviceIdManagerProvider = provider(
  (ref) =>
    new DeviceIdManager(
      ref.watch(appHttpClientProvider),
      ref.watch(preferenceProvider),
      ref.watch(secureStoreProvider),
    ),
  // Kept, so that the registrations of a sign-in and of the tabs that follow wait for each other.
  { name: 'deviceIdManagerProvider', keepAlive: true },
);

export const deviceIdProvider = asyncProvider(
  async (ref) => (await ref.watch(secureStoreProvider).read('deviceId')) ?? '',
  { name: 'deviceIdProvider' },
);
