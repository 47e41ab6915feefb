import type { Ref } from '@/state';
import { preferenceProvider } from './preference_provider';

const listKey = 'personalKeys';

/** Stores a preference that survives a restart, and is removed at the next log-in or logout. */
export async function savePersonalText(
  ref: Ref,
  key: string,
  text: string | readonly string[],
): Promise<void> {
  const preferences = ref.read(preferenceProvider);
  const keys = new Set(preferences.getTextList(listKey)).add(key);
  await Promise.all([preferences.set(listKey, [...keys]), preferences.set(key, text)]);
}

export async function removePersonalTexts(ref: Ref): Promise<void> {
  const preferences = ref.read(preferenceProvider);
  const keys = preferences.getTextList(listKey) ?? [];
  await Promise.all([...keys, listKey].map((key) => preferences.remove(key)));
}
