import { deviceTexts } from './device_texts';
import type { Unsubscribe } from './listeners';

export type PreferenceValue = string | number | boolean | readonly string[];

/**
 * The user's choices and one-time flags. Reads are synchronous and see the value of a pending
 * `set`. A value stored with another type reads as undefined.
 */
export interface Preferences {
  getText(key: string): string | undefined;
  getBool(key: string): boolean | undefined;
  getInt(key: string): number | undefined;
  getTextList(key: string): readonly string[] | undefined;
  set(key: string, value: PreferenceValue): Promise<void>;
  remove(key: string): Promise<void>;
}

export async function openPreferences(): Promise<Preferences> {
  return new StoredPreferences(deviceTexts);
}

export function memoryPreferences(initial: Record<string, PreferenceValue> = {}): Preferences {
  const texts = new Map<string, string>();
  const preferences = new StoredPreferences({
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, text) => texts.set(key, text),
    removeItem: (key) => texts.delete(key),
  });
  for (const [key, value] of Object.entries(initial)) void preferences.set(key, value);
  return preferences;
}

/** Calls back when another tab has changed or removed a value. */
export function onChangeInOtherTab(key: string, listener: () => void): Unsubscribe {
  const hear = (event: StorageEvent) => {
    if (event.key === prefix + key) listener();
  };
  window.addEventListener('storage', hear);
  return () => window.removeEventListener('storage', hear);
}

interface TextStore {
  getItem(key: string): string | null;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

const prefix = 'velmora.preference.';

class StoredPreferences implements Preferences {
  readonly #store: TextStore;

  constructor(store: TextStore) {
    this.#store = store;
  }

  getText(key: string): string | undefined {
    const value = this.#read(key);
    return typeof value === 'string' ? value : undefined;
  }

  getBool(key: string): boolean | undefined {
    const value = this.#read(key);
    return typeof value === 'boolean' ? value : undefined;
  }

  getInt(key: string): number | undefined {
    const value = this.#read(key);
    return Number.isInteger(value) ? (value as number) : undefined;
  }

  getTextList(key: string): readonly string[] | undefined {
    const value = this.#read(key);
    const isTextList = Array.isArray(value) && value.every((item) => typeof item === 'string');
    return isTextList ? value : undefined;
  }

  async set(key: string, value: PreferenceValue): Promise<void> {
    this.#store.setItem(prefix + key, JSON.stringify(value));
  }

  async remove(key: string): Promise<void> {
    this.#store.removeItem(prefix + key);
  }

  // Not cached, since another tab may have changed it.
  #read(key: string): unknown {
    const text = this.#store.getItem(prefix + key);
    if (text === null) return undefined;
    try {
      return JSON.parse(text);
    } catch {
      return undefined;
    }
  }
}
