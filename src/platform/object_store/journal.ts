import { deviceTexts } from '../device_texts';
import type { Unsubscribe } from '../listeners';

const prefix = 'velmora.journal.';

/**
 * Rows that the database has not confirmed yet. `write` stores an entry synchronously, so it
 * survives if the page closes before the database has written the row. The browser notifies other
 * tabs of each entry, which is how they learn of new rows.
 */
export class Journal {
  readonly #prefix: string;

  constructor(table: string) {
    this.#prefix = `${prefix}${table}.`;
  }

  write(id: number, row: Uint8Array): void {
    deviceTexts.setItem(this.#prefix + id, toText(row));
  }

  /** Keeps a row that was written again in the meantime, until its newer version is confirmed. */
  confirm(id: number, row: Uint8Array): void {
    const key = this.#prefix + id;
    if (deviceTexts.getItem(key) === toText(row)) deviceTexts.removeItem(key);
  }

  rows(): Uint8Array<ArrayBuffer>[] {
    return deviceTexts
      .storedKeys()
      .filter((key) => key.startsWith(this.#prefix))
      .map((key) => toRow(deviceTexts.getItem(key)!));
  }

  onOtherTab(listener: (row: Uint8Array<ArrayBuffer>) => void): Unsubscribe {
    const check = ({ key, newValue }: StorageEvent) => {
      if (key?.startsWith(this.#prefix) && newValue) listener(toRow(newValue));
    };
    addEventListener('storage', check);
    return () => removeEventListener('storage', check);
  }
}

function toText(row: Uint8Array): string {
  return btoa(String.fromCharCode(...row));
}

function toRow(text: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
}
