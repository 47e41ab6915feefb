import type { DBSchema, IDBPDatabase } from 'idb';
import { type LastingDatabase, lastingDatabase } from '../database';
import { isStorageDenied } from '../device_texts';
import { Journal } from './journal';
import {
  type ContestBonusHistory,
  type Entity,
  getDatabaseModel,
  type LoginHistory,
} from './model';
import { decodeRow, encodeRow } from './row_codec';

/**
 * One table. Its methods are synchronous: rows are kept in memory and written in the background.
 */
export interface Box<Row> {
  /** Stores a row. A new one gets its id, which is also set on the given object. */
  put(row: Row): number;
  /** The rows dated at or after the moment, in insertion order. */
  since(moment: Date): Row[];
}

export interface ObjectStore {
  readonly loginHistory: Box<LoginHistory>;
  readonly contestBonusHistory: Box<ContestBonusHistory>;
}

type RowBytes = Uint8Array<ArrayBuffer>;

interface ObjectSchema extends DBSchema {
  model: { key: string; value: string };
  LoginHistory: { key: number; value: RowBytes };
  ContestBonusHistory: { key: number; value: RowBytes };
}

/** Opens or creates the database in advance. */
export function connectStore(): LastingDatabase<ObjectSchema> {
  const model = getDatabaseModel();
  const withDatabase = lastingDatabase<ObjectSchema>('velmora-objects', (database) => {
    void database.createObjectStore('model').put(JSON.stringify(model), 'model');
    for (const { name } of model.entities) database.createObjectStore(name);
  });
  if (!isStorageDenied()) withDatabase(async () => {}).catch(() => {});
  return withDatabase;
}

export async function openStore(withDatabase = connectStore()): Promise<ObjectStore> {
  const [logins, bonuses] = getDatabaseModel().entities;
  // Without its database, the client starts all the same, and the journal keeps the new rows. Their
  // high ids spare the unread ones.
  const unread = (entity: Entity) => [encodeRow(entity, { id: Date.now() })];
  const rows = await withDatabase(readRows).catch(() => [unread(logins), unread(bonuses)] as const);
  if (!rows) throw new Error('The object database on this device was written with another model');
  const [loginRows, bonusRows] = rows;
  const saverOf = (entity: Entity) => (id: number, row: RowBytes) =>
    withDatabase((database) => database.put(entity.name, row, id));
  return {
    loginHistory: new StoredBox(logins, 'loginAt', loginRows, saverOf(logins)),
    contestBonusHistory: new StoredBox(bonuses, 'bonusAt', bonusRows, saverOf(bonuses)),
  };
}

/** Resolves with undefined if the rows were written with another model. */
async function readRows(database: IDBPDatabase<ObjectSchema>) {
  const model = getDatabaseModel();
  const [logins, bonuses] = model.entities;
  const tables = database.transaction(['model', logins.name, bonuses.name]);
  const [written, loginRows, bonusRows] = await Promise.all([
    tables.objectStore('model').get('model'),
    tables.objectStore(logins.name).getAll(),
    tables.objectStore(bonuses.name).getAll(),
  ]);
  return written === JSON.stringify(model) ? ([loginRows, bonusRows] as const) : undefined;
}

type DatedRow<DateField extends string> = { id: number } & { [field in DateField]?: Date };

class StoredBox<DateField extends string> implements Box<DatedRow<DateField>> {
  readonly #entity: Entity;
  readonly #dateField: DateField;
  readonly #save: (id: number, row: RowBytes) => Promise<unknown>;
  readonly #journal: Journal;
  readonly #dates = new Map<number, Date | undefined>();

  constructor(
    entity: Entity,
    dateField: DateField,
    rows: readonly RowBytes[],
    save: (id: number, row: RowBytes) => Promise<unknown>,
  ) {
    this.#entity = entity;
    this.#dateField = dateField;
    this.#save = save;
    this.#journal = new Journal(entity.name);
    for (const row of rows) this.#hold(row);
    for (const row of this.#journal.rows()) void this.#write(this.#hold(row), row);
    this.#journal.onOtherTab((row) => this.#hold(row));
  }

  put(row: DatedRow<DateField>): number {
    const id = row.id || Math.max(0, ...this.#dates.keys()) + 1;
    const bytes = encodeRow(this.#entity, { id, date: row[this.#dateField] });
    this.#journal.write(id, bytes);
    this.#hold(bytes);
    void this.#write(id, bytes);
    row.id = id;
    return id;
  }

  since(moment: Date): DatedRow<DateField>[] {
    return [...this.#dates]
      .filter(([, date]) => date !== undefined && date >= moment)
      .sort(([first], [second]) => first - second)
      .map(([id, date]) => ({ id, [this.#dateField]: new Date(date!) }) as DatedRow<DateField>);
  }

  #hold(bytes: RowBytes): number {
    const { id, date } = decodeRow(this.#entity, bytes);
    this.#dates.set(id, date);
    return id;
  }

  async #write(id: number, bytes: RowBytes): Promise<void> {
    try {
      await this.#save(id, bytes);
    } catch {
      // The row is still in the journal, and the next start writes it again.
      return;
    }
    this.#journal.confirm(id, bytes);
  }
}
