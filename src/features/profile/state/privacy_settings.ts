import type { Result } from '@/shared/domain/result';
import { AsyncNotifier, AsyncValue, asyncNotifierProvider } from '@/state';
import { requestPrivacyChange, requestPrivacySettings } from '../data/privacy_requests';
import type { PrivacySettings } from '../domain/privacy_settings';
import { refreshMyProfile } from './my_profile';

class PrivacySettingsNotifier extends AsyncNotifier<PrivacySettings> {
  override async build(): Promise<PrivacySettings> {
    const settings = await requestPrivacySettings(this.ref);
    if (!settings.ok) throw settings.error;
    return settings.value;
  }

  /** The choice shows at once, and is put back when it can't be saved. */
  async choose<K extends keyof PrivacySettings>(
    key: K,
    value: PrivacySettings[K],
  ): Promise<Result<void>> {
    const before = this.state.value?.[key];
    this.#show(key, value);
    const saved = await requestPrivacyChange(this.ref, { [key]: value });
    const isStillChosen = this.state.value?.[key] === value;
    if (!saved.ok && isStillChosen && before !== undefined) this.#show(key, before);
    if (saved.ok && key === 'isPrivate') refreshMyProfile(this.ref);
    return saved;
  }

  #show<K extends keyof PrivacySettings>(key: K, value: PrivacySettings[K]): void {
    if (this.state.value) this.state = AsyncValue.data({ ...this.state.value, [key]: value });
  }
}

export const privacySettingsProvider = asyncNotifierProvider(() => new PrivacySettingsNotifier(), {
  name: 'privacySettingsProvider',
  keepAlive: true,
});
