import { type DBSchema, type IDBPDatabase, openDB } from 'idb';
import { exclusively } from './exclusive';

/** Work that may run twice, as the connection can be cut off at any point of it. */
type RepeatableWork<Schema, Result> = (database: IDBPDatabase<Schema>) => Promise<Result>;

export type LastingDatabase<Schema> = <Result>(
  work: RepeatableWork<Schema, Result>,
) => Promise<Result>;

/** What work fails with if the database takes too long to open. It may still do so later. */
export class StillOpening extends Error {
  constructor(readonly opened: Promise<unknown>) {
    super('The database is still being opened');
  }
}

/**
 * Opens a database on first use and keeps the connection. A browser may close it while the page
 * sleeps, and a newer client in another tab may need it closed: it is then opened again.
 *
 * @param isNeeded Whether the first work waits for it however long it takes to open.
 */
export function lastingDatabase<Schema extends DBSchema>(
  name: string,
  create: (database: IDBPDatabase<Schema>) => void,
  isNeeded = false,
): LastingDatabase<Schema> {
  type Connection = Promise<IDBPDatabase<Schema>>;
  let current: Connection | undefined;
  let patience: Promise<never> | undefined;
  let mustWait = isNeeded;
  const forget = (connection: Connection) => {
    if (current === connection) current = undefined;
  };
  const connect = () => {
    const open = () =>
      openDB<Schema>(name, 1, {
        upgrade: create,
        terminated: () => forget(connection),
        blocking(_current, _blocked, event) {
          (event.target as IDBDatabase).close();
          forget(connection);
        },
      });
    // A browser may freeze a page that is left while it creates the database, and no other page can
    // open it then. Chromium ends a frozen page that holds a lock which another one requests.
    const connection: Connection = mustWait ? open() : exclusively(name, open);
    patience = mustWait ? undefined : endOfPatience(connection);
    connection.then(
      () => {
        mustWait = true;
      },
      () => forget(connection),
    );
    return connection;
  };
  const opened = (connection: Connection) =>
    patience ? Promise.race([connection, patience]) : connection;
  return async (work) => {
    current ??= connect();
    const connection = current;
    try {
      return await work(await opened(connection));
    } catch (error) {
      if (!isCutOff(error)) throw error;
    }
    forget(connection);
    current ??= connect();
    return work(await opened(current));
  };
}

/** Fails after five seconds in which the page was awake. A single timer would count its sleep, too. */
async function endOfPatience(connection: Promise<unknown>): Promise<never> {
  for (let second = 0; second < 5; second++) {
    await new Promise((resolve) => setTimeout(resolve, 1000));
  }
  throw new StillOpening(connection);
}

/**
 * Safari closes the connections of a page in the background, and doesn't always say so. The next
 * transaction then can't begin, fails without its server, or is aborted.
 */
function isCutOff(error: unknown): boolean {
  const names = ['InvalidStateError', 'UnknownError', 'AbortError'];
  return error instanceof DOMException && names.includes(error.name);
}
