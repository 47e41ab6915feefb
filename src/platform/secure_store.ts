import { registerPlugin } from '@capacitor/core';
import type { DBSchema, IDBPDatabase } from 'idb';
import { lastingDatabase, StillOpening } from './database';
import { deviceTexts, isStorageDenied } from './device_texts';
import { inShell } from './shell';

/**
 * Stores session tokens and other secrets. Operations run in call order, so a read sees the result
 * of a pending write or deletion.
 */
export interface SecureStore {
  read(key: string): Promise<string | undefined>;
  write(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
}

/** A start waits for a slow database only if that may hold a session. */
export function openSecureStore(mayHoldSession = true): SecureStore {
  if (inShell()) return inOrder(systemStore());
  // Encryption needs HTTPS, and storage may be blocked. A secret is then lost when the page closes.
  const { subtle } = crypto;
  if (!subtle || isStorageDenied()) return memorySecureStore();
  return inOrder(orInMemory(encryptedStore(subtle, mayHoldSession)));
}

export function memorySecureStore(initial: Record<string, string> = {}): SecureStore {
  const values = new Map(Object.entries(initial));
  return {
    read: async (key) => values.get(key),
    write: async (key, value) => void values.set(key, value),
    delete: async (key) => void values.delete(key),
  };
}

/**
 * A change waits for all earlier operations, a read only for earlier changes: reads run in
 * parallel.
 */
function inOrder(store: SecureStore): SecureStore {
  let changes: Promise<unknown> = Promise.resolve();
  let everything = changes;
  const change = (operation: () => Promise<void>) => {
    const result = everything.then(operation);
    changes = result.catch(() => {});
    everything = changes;
    return result;
  };
  return {
    read(key) {
      const result = changes.then(() => store.read(key));
      everything = Promise.allSettled([everything, result]).then(() => {});
      return result;
    },
    write: (key, value) => change(() => store.write(key, value)),
    delete: (key) => change(() => store.delete(key)),
  };
}

/**
 * Some iPhones can't store an encryption key, and some browsers can't open their database. A change
 * then lasts until the page closes. What it replaces is marked as outdated, since the next start may
 * be able to read it: it would bring back somebody who has logged out.
 */
function orInMemory(store: SecureStore): SecureStore {
  const unstored = new Map<string, string | undefined>();
  let wasRead = false;
  const change = async (key: string, value?: string) => {
    try {
      await (value === undefined ? store.delete(key) : store.write(key, value));
      unstored.delete(key);
      deviceTexts.removeItem(outdated(key));
    } catch (error) {
      unstored.set(key, value);
      deviceTexts.setItem(outdated(key), 'true');
      if (!(error instanceof StillOpening)) return;
      const storeNow = async () => {
        if (unstored.has(key) && unstored.get(key) === value) await change(key, value);
      };
      void error.opened.then(storeNow, () => {});
    }
  };
  return {
    async read(key) {
      if (unstored.has(key) || isOutdated(key)) return unstored.get(key);
      try {
        const value = await store.read(key);
        wasRead = true;
        return value;
      } catch (error) {
        // An open page must not take a session that is out of reach for one that is over.
        if (wasRead) throw error;
        // Nor may an earlier person's session turn up later in a page that has begun without it.
        unstored.set(key, undefined);
        return undefined;
      }
    },
    write: change,
    delete: (key) => change(key),
  };
}

const outdated = (key: string) => `velmora.outdated.${key}`;

/** Whether the stored value has been replaced by one that could not be stored. */
export function isOutdated(key: string): boolean {
  return deviceTexts.getItem(outdated(key)) !== null;
}

interface SecureStoragePlugin {
  keys(): Promise<{ value: readonly string[] }>;
  get(options: { key: string }): Promise<{ value: string }>;
  set(options: { key: string; value: string }): Promise<unknown>;
  remove(options: { key: string }): Promise<unknown>;
}

/** The phone's own secure storage: the keychain on iOS, the keystore on Android. */
function systemStore(): SecureStore {
  const storage = registerPlugin<SecureStoragePlugin>('SecureStoragePlugin');
  return {
    async read(key) {
      // The plugin refuses a missing value, and one that can't be decrypted: a backup restores it on a
      // new phone, but not the phone's key. It reads as undefined, which leads to a new log-in.
      const held = await storage.get({ key }).catch(() => undefined);
      return held?.value;
    },
    write: async (key, value) => void (await storage.set({ key, value })),
    async delete(key) {
      const { value: keys } = await storage.keys();
      if (!keys.includes(key)) return;
      // The plugin removes only what it can decrypt.
      await storage.set({ key, value: '' });
      await storage.remove({ key });
    },
  };
}

interface SealedValue {
  readonly iv: Uint8Array<ArrayBuffer>;
  readonly data: ArrayBuffer;
}

interface SecureSchema extends DBSchema {
  keys: { key: string; value: CryptoKey };
  values: { key: string; value: SealedValue };
}

const masterKey = 'master';

/**
 * Encrypts the values with a key that this page can use but nobody can read, so the browser's
 * storage never contains a secret in plain text.
 */
function encryptedStore(subtle: SubtleCrypto, mayHoldSession: boolean): SecureStore {
  const create = (database: IDBPDatabase<SecureSchema>) => {
    database.createObjectStore('keys');
    database.createObjectStore('values');
  };
  const withDatabase = lastingDatabase<SecureSchema>('velmora-secure', create, mayHoldSession);
  // Cached per connection, because clearing the browser's storage closes the connection and deletes
  // the key.
  const secrets = new WeakMap<object, CryptoKey>();
  const secretOf = async (database: IDBPDatabase<SecureSchema>) => {
    const secret = secrets.get(database) ?? (await secretKey(subtle, database));
    secrets.set(database, secret);
    return secret;
  };
  return {
    read: (key) =>
      withDatabase(async (database) => {
        const sealed = await database.get('values', key);
        if (!sealed) return undefined;
        const secret = await secretOf(database);
        // A value that can't be decrypted is lost. It reads as undefined, which leads to a new
        // log-in.
        const data = await subtle
          .decrypt(cipher(key, sealed.iv), secret, sealed.data)
          .catch(() => undefined);
        return data && new TextDecoder().decode(data);
      }),
    write: (key, value) =>
      withDatabase(async (database) => {
        const iv = crypto.getRandomValues(new Uint8Array(12));
        const secret = await secretOf(database);
        const text = new TextEncoder().encode(value);
        const data = await subtle.encrypt(cipher(key, iv), secret, text);
        await database.put('values', { iv, data }, key);
      }),
    delete: (key) => withDatabase((database) => database.delete('values', key)),
  };
}

/** Binds an encrypted value to its name: it can't be decrypted under another one. */
function cipher(name: string, iv: Uint8Array<ArrayBuffer>): AesGcmParams {
  return { name: 'AES-GCM', iv, additionalData: new TextEncoder().encode(name) };
}

async function secretKey(
  subtle: SubtleCrypto,
  database: IDBPDatabase<SecureSchema>,
): Promise<CryptoKey> {
  const held = await database.get('keys', masterKey);
  if (held) return held;
  const algorithm = { name: 'AES-GCM', length: 256 };
  const made = await subtle.generateKey(algorithm, false, ['encrypt', 'decrypt']);
  // Two tabs may get here at the same time: the key that was stored first is used.
  const keys = database.transaction('keys', 'readwrite').store;
  const first = await keys.get(masterKey);
  if (first) return first;
  await keys.put(made, masterKey);
  return made;
}
