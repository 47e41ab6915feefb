/** A text that the device did not take, and the one that it has in its place. */
interface Unstored {
  readonly text: string;
  readonly stored: string | null;
}

const unstored = new Map<string, Unstored>();

/**
 * The browser's `localStorage`, which may be full, or denied altogether as in some private windows.
 * That stops nobody: what it doesn't take holds until the page is closed, or another tab stores
 * something newer.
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

/** Whoever denies a page its `localStorage` denies it databases too. */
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
