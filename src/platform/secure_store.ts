import { registerPlugin } from '@capacitor/core';
import type { DBSchema, IDBPDatabase } from 'idb';
import { lastingDatabase } from './database';
import { isStorageDenied } from './device_texts';
import { inShell } from './shell';

/**
 * Session tokens and other secrets. Operations run in the order of their calls, so a read sees a
 * write or a deletion that nobody waited for.
 */
export interface SecureStore {
  read(key: string): Promise<string | undefined>;
  write(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
}

export function openSecureStore(): SecureStore {
  if (inShell()) return inOrder(systemStore());
  // Browsers offer encryption on secure pages only, and may deny storage. Then a secret lives as long as the page.
  const { subtle } = crypto;
  return subtle && !isStorageDenied() ? inOrder(encryptedStore(subtle)) : memorySecureStore();
}

export function memorySecureStore(initial: Record<string, string> = {}): SecureStore {
  const values = new Map(Object.entries(initial));
  return {
    read: async (key) => values.get(key),
    write: async (key, value) => void values.set(key, value),
    delete: async (key) => void values.delete(key),
  };
}

/** A change waits for all that came before it, a read only for the changes: reads run side by side. */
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

interface SecureStoragePlugin {
  keys(): Promise<{ value: readonly string[] }>;
  get(options: { key: string }): Promise<{ value: string }>;
  set(options: { key: string; value: string }): Promise<unknown>;
  remove(options: { key: string }): Promise<unknown>;
}

/** The phone's own key store: the keychain on iOS, the keystore on Android. */
function systemStore(): SecureStore {
  const storage = registerPlugin<SecureStoragePlugin>('SecureStoragePlugin');
  // The plugin fails for a key that it does not hold.
  const holds = async (key: string) => (await storage.keys()).value.includes(key);
  return {
    read: async (key) => ((await holds(key)) ? (await storage.get({ key })).value : undefined),
    write: async (key, value) => void (await storage.set({ key, value })),
    delete: async (key) => {
      if (await holds(key)) await storage.remove({ key });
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
 * The key that seals the values can be used by this page but not be read by anyone, so the browser's
 * storage never holds a secret in a readable form.
 */
function encryptedStore(subtle: SubtleCrypto): SecureStore {
  const open = lastingDatabase<SecureSchema>('velmora-secure', (database) => {
    database.createObjectStore('keys');
    database.createObjectStore('values');
  });
  // Kept with the connection, which ends when the browser's storage is cleared and the key with it.
  const secrets = new WeakMap<object, CryptoKey>();
  const secretOf = async (database: IDBPDatabase<SecureSchema>) => {
    const secret = secrets.get(database) ?? (await secretKey(subtle, database));
    secrets.set(database, secret);
    return secret;
  };
  return {
    async read(key) {
      const database = await open();
      const sealed = await database.get('values', key);
      if (!sealed) return undefined;
      const secret = await secretOf(database);
      // A value that no longer opens is lost; read as absent, it leads to signing in again.
      const data = await subtle
        .decrypt(cipher(key, sealed.iv), secret, sealed.data)
        .catch(() => undefined);
      return data && new TextDecoder().decode(data);
    },
    async write(key, value) {
      const database = await open();
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const secret = await secretOf(database);
      const text = new TextEncoder().encode(value);
      const data = await subtle.encrypt(cipher(key, iv), secret, text);
      await database.put('values', { iv, data }, key);
    },
    async delete(key) {
      await (await open()).delete('values', key);
    },
  };
}

/** Binds a sealed value to the name it is stored under: it opens under no other. */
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
  // Two tabs may come here at once: the key that was stored first counts.
  const keys = database.transaction('keys', 'readwrite').store;
  const first = await keys.get(masterKey);
  if (first) return first;
  await keys.put(made, masterKey);
  return made;
}
