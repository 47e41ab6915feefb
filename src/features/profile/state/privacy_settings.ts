import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { orReadAgain } from '@/shared/network/or_read_again';
import { AsyncNotifier, AsyncValue, asyncNotifierProvider } from '@/state';
import { requestPrivacyChange, requestPrivacySettings } from '../data/privacy_requests';
import type { PrivacySettings } from '../domain/privacy_settings';
import { refreshMyProfile } from './my_profile';

class PrivacySettingsNotifier extends AsyncNotifier<PrivacySettings> {
  /** What the backend holds. */
  #saved: PrivacySettings | undefined;
  /** Choices are sent one after the other, as two could overtake each other. */
  #lastRequest: Promise<unknown> = Promise.resolve();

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
    const request = this.#lastRequest.then(() =>
      orReadAgain(requestPrivacyChange(this.ref, { [key]: value }), find),
    );
    this.#lastRequest = request;
    const saved = await request;
    if (saved.ok) this.#saved &&= { ...this.#saved, [key]: value };
    if (this.#saved && this.#lastRequest === request) this.state = AsyncValue.data(this.#saved);
    if (saved.ok && key === 'isPrivate') refreshMyProfile(this.ref);
    return saved;
  }
}

export const privacySettingsProvider = asyncNotifierProvider(() => new PrivacySettingsNotifier(), {
  name: 'privacySettingsProvider',
  keepAlive: true,
});
