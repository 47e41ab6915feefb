import { preferenceProvider } from '@/shared/config/preference_provider';
import { family, Notifier, notifierProvider } from '@/state';

/** How many of an account's warnings this device has shown. Kept after a logout. */
class WarningsCount extends Notifier<number> {
  readonly #key: string;

  constructor(uuid: string) {
    super();
    this.#key = `warningsCount/${uuid}`;
  }

  override build(): number {
    return this.ref.read(preferenceProvider).getInt(this.#key) ?? 0;
  }

  update(count: number): void {
    this.state = count;
    void this.ref.read(preferenceProvider).set(this.#key, count);
  }
}

export const warningsCountProvider = family((uuid: string) =>
  notifierProvider(() => new WarningsCount(uuid), { name: 'warningsCountProvider' }),
);
