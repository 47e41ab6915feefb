import { deviceTexts } from '../device_texts';
import type { Unsubscribe } from '../listeners';

const prefix = 'velmora.journal.';

/**
 * Rows that the database has not confirmed yet. The page can be closed before the database has
 * written anything, while an entry here is stored when `write` returns. The browser tells the other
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

  /** A row that was put again since stays, until that newer form is confirmed too. */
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
