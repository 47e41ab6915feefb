import type { Preferences } from '@/platform/preferences';
import type { SecureStore } from '@/platform/secure_store';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { registerDevice } from '@/shared/data/register_device';
import { asyncProvider, provider, type Ref } from '@/state';
import { secureStoreProvider } from './device_providers';

const registered = 'alreadyRegisteredDeviceId';

/** Tells the backend which device the account is used on. The backend makes up the device's id. */
export class DeviceIdManager {
  #last: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly ref: Ref,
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
    const known = await this.secureStore.read('deviceId');
    await this.secureStore.write('deviceId', await registerDevice(this.ref, known, language));
  }
}

export const deviceIdManagerProvider = provider(
  (ref) => new DeviceIdManager(ref, ref.watch(preferenceProvider), ref.watch(secureStoreProvider)),
  // Kept, so that the registrations of a sign-in and of the tabs that follow wait for each other.
  { name: 'deviceIdManagerProvider', keepAlive: true },
);

export const deviceIdProvider = asyncProvider(
  async (ref) => (await ref.watch(secureStoreProvider).read('deviceId')) ?? '',
  { name: 'deviceIdProvider' },
);
