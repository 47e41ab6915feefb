import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { orReadAgain } from '@/shared/network/or_read_again';
import { RequestsInFlight } from '@/shared/network/requests_in_flight';
import { AsyncNotifier, AsyncValue, asyncNotifierProvider } from '@/state';
import { requestPrivacyChange, requestPrivacySettings } from '../data/privacy_requests';
import type { PrivacySettings } from '../domain/privacy_settings';
import { refreshMyProfile } from './my_profile';

/** One key for all settings, so that the changes are sent one after another. */
const allSettings = 'all';

class PrivacySettingsNotifier extends AsyncNotifier<PrivacySettings> {
  /** The settings that the backend has stored. */
  #saved: PrivacySettings | undefined;
  readonly #changes = new RequestsInFlight();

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
    const find = async () => {
      const settings = await requestPrivacySettings(this.ref);
      return settings.ok && settings.value[key] === value ? success(undefined) : undefined;
    };
    const saved = await this.#changes.sendInTurn(allSettings, () =>
      orReadAgain(requestPrivacyChange(this.ref, { [key]: value }), find),
    );
    if (saved.ok) this.#saved &&= { ...this.#saved, [key]: value };
    if (this.#saved && !this.#changes.has(allSettings)) this.state = AsyncValue.data(this.#saved);
    if (saved.ok && key === 'isPrivate') refreshMyProfile(this.ref);
    return saved;
  }
}

export const privacySettingsProvider = asyncNotifierProvider(() => new PrivacySettingsNotifier(), {
  name: 'privacySettingsProvider',
  keepAlive: true,
});
