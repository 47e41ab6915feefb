import { type DBSchema, type IDBPDatabase, openDB } from 'idb';

/** Work that may run twice, as the connection can be cut off at any point of it. */
type RepeatableWork<Schema, Result> = (database: IDBPDatabase<Schema>) => Promise<Result>;

export type LastingDatabase<Schema> = <Result>(
  work: RepeatableWork<Schema, Result>,
) => Promise<Result>;

/**
 * Opens a database on first use and keeps the connection. A browser may close it while the page
 * sleeps, and a newer client in another tab may need it closed: it is then opened again.
 */
export function lastingDatabase<Schema extends DBSchema>(
  name: string,
  create: (database: IDBPDatabase<Schema>) => void,
): LastingDatabase<Schema> {
  type Connection = Promise<IDBPDatabase<Schema>>;
  let current: Connection | undefined;
  const forget = (connection: Connection) => {
    if (current === connection) current = undefined;
  };
  const connect = () => {
    const connection = openDB<Schema>(name, 1, {
      upgrade: create,
      terminated: () => forget(connection),
      blocking(_current, _blocked, event) {
        (event.target as IDBDatabase).close();
        forget(connection);
      },
    });
    connection.catch(() => forget(connection));
    return connection;
  };
  return async (work) => {
    current ??= connect();
    const connection = current;
    try {
      return await work(await connection);
    } catch (error) {
      if (!isCutOff(error)) throw error;
    }
    forget(connection);
    current ??= connect();
    return work(await current);
  };
}

/**
 * Safari closes the connections of a page in the background, and doesn't always say so. The next
 * transaction then can't begin, fails without its server, or is aborted.
 */
function isCutOff(error: unknown): boolean {
  const names = ['InvalidStateError', 'UnknownError', 'AbortError'];
  return error instanceof DOMException && names.includes(error.name);
}
