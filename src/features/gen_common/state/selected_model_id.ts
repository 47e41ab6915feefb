/*
 * Keeps the selected model id in memory and in the device's preferences, from which it is first
 * read.
 */
import { preferenceProvider } from '@/shared/config/preference_provider';
import { Notifier, notifierProvider } from '@/state';

const key = 'selected_model_id';

/** The AI model that the user has selected, for all kinds of pictures. */
class SelectedModelIdNotifier extends Notifier<number | undefined> {
  override build(): number | undefined {
    return this.ref.watch(preferenceProvider).getInt(key);
  }

  async setSelectedModelId(id: number): Promise<void> {
    // Set before the write is awaited, so listeners see the new model without waiting for the
    // storage. `clearSelectedModelId` keeps the same order.
    this.state = id;
    await this.ref.read(preferenceProvider).set(key, id);
  }

  async clearSelectedModelId(): Promise<void> {
    this.state = undefined;
    await this.ref.read(preferenceProvider).remove(key);
  }
}

export const selectedModelIdProvider = notifierProvider(() => new SelectedModelIdNotifier(), {
  name: 'selectedModelIdProvider',
  keepAlive: 'device',
});
