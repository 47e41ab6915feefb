import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { makeOnce, whenMade } from '@/shared/network/make_once';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { AsyncNotifier, AsyncValue, asyncNotifierProvider } from '@/state';
import { requestPrivacyChange, requestPrivacySettings } from '../data/privacy_requests';
import type { PrivacySettings } from '../domain/privacy_settings';
import { refreshMyProfile } from './my_profile';

const allSettings = 'privacy';

class PrivacySettingsNotifier extends AsyncNotifier<PrivacySettings> {
  /** The settings that the backend has stored. */
  #saved: PrivacySettings | undefined;

  override async build(): Promise<PrivacySettings> {
    this.#saved = valueOrThrow(await requestPrivacySettings(this.ref));
    return this.#saved;
  }

  /** Optimistic: rolled back if the choice can't be saved. */
  async choose<K extends keyof PrivacySettings>(
    key: K,
    value: PrivacySettings[K],
  ): Promise<Result<void>> {
    if (this.state.value) this.state = AsyncValue.data({ ...this.state.value, [key]: value });
    // One key for all settings, so that the changes are sent one after another.
    const saved = await this.#requests.sendInTurn(allSettings, () => this.#save(key, value));
    if (!saved.ok) this.#showSaved();
    whenMade(saved, () => {
      this.#saved &&= { ...this.#saved, [key]: value };
      this.#showSaved();
      if (key === 'isPrivate') refreshMyProfile(this.ref);
    });
    return saved;
  }

  #save<K extends keyof PrivacySettings>(key: K, value: PrivacySettings[K]): Promise<Result<void>> {
    return makeOnce<void>(this.ref, {
      key: `privacy ${key} ${value}`,
      send: () => requestPrivacyChange(this.ref, { [key]: value }),
      find: async () => {
        const settings = valueOrThrow(await requestPrivacySettings(this.ref));
        return settings[key] === value ? success(undefined) : undefined;
      },
    });
  }

  #showSaved(): void {
    if (this.#saved && !this.#requests.has(allSettings)) this.state = AsyncValue.data(this.#saved);
  }

  get #requests() {
    return this.ref.read(requestsInFlightProvider);
  }
}

export const privacySettingsProvider = asyncNotifierProvider(() => new PrivacySettingsNotifier(), {
  name: 'privacySettingsProvider',
  keepAlive: true,
});
