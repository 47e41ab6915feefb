import type { Preferences } from '@/platform/preferences';
import type { SecureStore } from '@/platform/secure_store';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { registerDevice } from '@/shared/data/register_device';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { asyncProvider, provider, type Ref } from '@/state';
import { secureStoreProvider } from './device_providers';
import { recordFailure } from './record_failure';

const registered = 'alreadyRegisteredDeviceId';

/** Registers this device for the account. The backend creates the device's id. */
class DeviceIdManager {
  constructor(
    private readonly ref: Ref,
    private readonly preferences: Preferences,
    private readonly secureStore: SecureStore,
  ) {}

  /**
   * Resolves with whether it has succeeded; after a failure, the next start tries again. Calls run
   * one after the other, since two registrations without an id would create two devices.
   */
  registerDeviceId(language: string): Promise<boolean> {
    const requests = this.ref.read(requestsInFlightProvider);
    return requests.sendInTurn('device', () => this.#register(language));
  }

  /** Registers until it has succeeded once on this installation. */
  async registerDeviceIdOneTime(language: string): Promise<void> {
    if (this.preferences.getBool(registered)) return;
    if (await this.registerDeviceId(language)) await this.preferences.set(registered, true);
  }

  async #register(language: string): Promise<boolean> {
    try {
      const known = await this.secureStore.read('deviceId');
      await this.secureStore.write('deviceId', await registerDevice(this.ref, known, language));
      return true;
    } catch (error) {
      recordFailure(this.ref, error);
      return false;
    }
  }
}

export const deviceIdManagerProvider = provider(
  (ref) => new DeviceIdManager(ref, ref.watch(preferenceProvider), ref.watch(secureStoreProvider)),
  { name: 'deviceIdManagerProvider', keepAlive: true },
);

export const deviceIdProvider = asyncProvider(
  async (ref) => (await ref.watch(secureStoreProvider).read('deviceId')) ?? '',
  { name: 'deviceIdProvider' },
);
