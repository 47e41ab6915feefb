/** A text that could not be stored, and the stored one that it replaces. */
interface Unstored {
  readonly text: string;
  readonly stored: string | null;
}

const unstored = new Map<string, Unstored>();

/**
 * The browser's `localStorage`, which may be full, or blocked as in some private windows. Texts
 * that can't be stored are kept in memory until the page closes, or until another tab stores a
 * newer one.
 */
export const deviceTexts = {
  getItem(key: string): string | null {
    const stored = attempt(() => localStorage.getItem(key)) ?? null;
    const newer = unstored.get(key);
    return newer?.stored === stored ? newer.text : stored;
  },

  setItem(key: string, text: string): void {
    unstored.delete(key);
    const isStored = attempt(() => {
      localStorage.setItem(key, text);
      return true;
    });
    if (!isStored) unstored.set(key, { text, stored: this.getItem(key) });
  },

  removeItem(key: string): void {
    unstored.delete(key);
    attempt(() => localStorage.removeItem(key));
  },

  storedKeys(): string[] {
    return attempt(() => Object.keys(localStorage)) ?? [];
  },
};

/** A browser that blocks `localStorage` for a page also blocks its databases. */
export function isStorageDenied(): boolean {
  try {
    return globalThis.localStorage === null;
  } catch {
    return true;
  }
}

function attempt<Result>(work: () => Result): Result | undefined {
  try {
    return work();
  } catch {
    return undefined;
  }
}
