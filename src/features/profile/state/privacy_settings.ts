/*
 * Keeps the privacy settings, shows a new choice at once and saves it meanwhile. What is shown is
 * the stored copy with the choices in flight laid over it, so a failed choice vanishes when the
 * state is computed again. Refreshes and successful saves both end in `#take`, which replaces the
 * stored copy and refetches the person's profile if `isPrivate` has changed.
 */
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { FreshReads } from '@/shared/model/fresh_reads';
import { rereadProvider } from '@/shared/model/reread_provider';
import { editsInFlightProvider } from '@/shared/network/edits_in_flight';
import { makeOnce, whenMade } from '@/shared/network/make_once';
import { AsyncNotifier, AsyncValue, asyncNotifierProvider } from '@/state';
import { requestPrivacyChange, requestPrivacySettings } from '../data/privacy_requests';
import type { PrivacySettings } from '../domain/privacy_settings';
import { refreshMyProfile } from './my_profile';

/** One for all settings, so that their changes are sent one after another. */
const editKey = 'privacy';

class PrivacySettingsNotifier extends AsyncNotifier<PrivacySettings> {
  readonly #reads = new FreshReads();
  /** The settings that the backend has stored. */
  #saved: PrivacySettings | undefined;
  /**
   * A count and not a flag, because refreshes can overlap: when the first of two ends, 1 is left
   * and `isCertainly` still returns false.
   */
  #refreshes = 0;

  override async build(): Promise<PrivacySettings> {
    this.#saved = valueOrThrow(await this.#read());
    return this.#saved;
  }

  /** Reads again what has been loaded. A failure keeps it. */
  async refresh(): Promise<void> {
    if (this.#saved === undefined) return;
    this.#refreshes += 1;
    const settings = await this.#read();
    this.#refreshes -= 1;
    if (settings.ok) this.#take(settings.value);
  }

  /** False while another device's choice may not be known yet. */
  isCertainly<K extends keyof PrivacySettings>(key: K, value: PrivacySettings[K]): boolean {
    return this.#refreshes === 0 && this.state.value?.[key] === value;
  }

  /** Optimistic: rolled back if the choice can't be saved. */
  async choose<K extends keyof PrivacySettings>(
    key: K,
    value: PrivacySettings[K],
  ): Promise<Result<void>> {
    const choice = { [key]: value };
    // Started before `#show`, which has to find the new choice among the edits in flight.
    const saving = this.#edits.save(editKey, choice, () => this.#save(key, value));
    this.#show();
    const saved = await saving;
    if (!saved.ok) this.#show();
    whenMade(saved, () => {
      // A read that began before the save may still bring the old value.
      this.#reads.outdate();
      // Merged into what is stored now, not into what was stored at the call, so another setting
      // saved meanwhile is kept.
      if (this.#saved) this.#take({ ...this.#saved, ...choice });
    });
    return saved;
  }

  #read(): Promise<Result<PrivacySettings>> {
    return this.#reads.read(() => requestPrivacySettings(this.ref));
  }

  #take(settings: PrivacySettings): void {
    // Compared before `#saved` is replaced; afterwards both sides would be equal.
    const isProfileOld = settings.isPrivate !== this.#saved?.isPrivate;
    this.#saved = settings;
    this.#show();
    if (isProfileOld) refreshMyProfile(this.ref);
  }

  /** The choices that are still being saved are shown over what is stored. */
  #show(): void {
    if (this.#saved) this.state = AsyncValue.data(this.#edits.appliedTo(editKey, this.#saved));
  }

  #save<K extends keyof PrivacySettings>(key: K, value: PrivacySettings[K]): Promise<Result<void>> {
    // The key contains the value, so switching a setting on and switching it off again count as
    // different requests.
    return makeOnce<void>(this.ref, {
      key: `privacy ${key} ${value}`,
      send: () => requestPrivacyChange(this.ref, { [key]: value }),
      // Succeeds if the backend already has the chosen value; undefined means that the change
      // isn't there.
      find: async () => {
        const settings = valueOrThrow(await requestPrivacySettings(this.ref));
        return settings[key] === value ? success(undefined) : undefined;
      },
    });
  }

  get #edits() {
    return this.ref.read(editsInFlightProvider);
  }
}

export const privacySettingsProvider = asyncNotifierProvider(() => new PrivacySettingsNotifier(), {
  name: 'privacySettingsProvider',
  keepAlive: true,
});

export const privacyRereadProvider = rereadProvider('privacyRereadProvider', (ref) =>
  ref.notifier(privacySettingsProvider).refresh(),
);
