import { type DBSchema, type IDBPDatabase, openDB } from 'idb';

/**
 * Opens a database on first use and keeps the connection. A browser may close it while the page
 * sleeps, and a newer client in another tab may need it closed: the next use then opens it again.
 */
export function lastingDatabase<Schema extends DBSchema>(
  name: string,
  create: (database: IDBPDatabase<Schema>) => void,
): () => Promise<IDBPDatabase<Schema>> {
  let opened: Promise<IDBPDatabase<Schema>> | undefined;
  const forget = () => {
    opened = undefined;
  };
  return () => {
    if (opened) return opened;
    opened = openDB<Schema>(name, 1, {
      upgrade: create,
      terminated: forget,
      blocking(_current, _blocked, event) {
        (event.target as IDBDatabase).close();
        forget();
      },
    });
    opened.catch(forget);
    return opened;
  };
}
