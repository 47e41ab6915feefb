import 'fake-indexeddb/auto';
import { deleteDB, openDB } from 'idb';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openSecureStore } from './secure_store';

beforeEach(() => {
  vi.stubGlobal('indexedDB', new IDBFactory());
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('keeps secrets across starts, in the order of the calls, and none of them readable', async () => {
  const store = openSecureStore();
  void store.write('refresh', 'first token');
  const between = store.read('refresh');
  void store.write('refresh', 'second token');
  void store.write('access', 'short-lived token');
  void store.delete('access');
  expect(await store.read('refresh')).toBe('second token');
  expect(await between).toBe('first token');
  expect(await store.read('access')).toBeUndefined();
  expect(await openSecureStore().read('refresh')).toBe('second token');

  const database = await openDB('velmora-secure');
  const key: CryptoKey = (await database.getAll('keys'))[0];
  await expect(crypto.subtle.exportKey('raw', key)).rejects.toThrow();
  const sealed = (await database.getAll('values')).map(({ data }) => Buffer.from(data).toString());
  expect(sealed).toHaveLength(1);
  expect(sealed[0]).not.toContain('token');
});

test('two tabs that start at once can read each other', async () => {
  const [first, second] = [openSecureStore(), openSecureStore()];
  await Promise.all([first.write('access', 'a'), second.write('refresh', 'r')]);
  expect(await second.read('access')).toBe('a');
  expect(await first.read('refresh')).toBe('r');
});

test('a value that no longer opens reads as absent', async () => {
  await openSecureStore().write('access', 'token');
  await (await openDB('velmora-secure')).clear('keys');
  expect(await openSecureStore().read('access')).toBeUndefined();
});

test('what is written after the storage was cleared opens at the next start', async () => {
  const store = openSecureStore();
  await store.write('access', 'lost token');
  await deleteDB('velmora-secure');
  await store.write('access', 'token');
  expect(await openSecureStore().read('access')).toBe('token');
});

/** The same fault at each call, until it is restored. */
const failing = (place: object, method: string) =>
  vi.spyOn(place as Record<string, () => void>, method).mockImplementation(() => {
    throw new DOMException('', 'DataCloneError');
  });

test('what could not be stored lasts while the page is open, and nothing earlier comes back', async () => {
  await openSecureStore().write('refresh', 'earlier person');
  const fault = failing(indexedDB, 'open');
  const store = openSecureStore();
  expect(await store.read('refresh')).toBeUndefined();
  await store.write('refresh', 'token');
  expect(await store.read('refresh')).toBe('token');

  fault.mockRestore();
  const next = openSecureStore();
  expect(await next.read('refresh')).toBeUndefined();
  await next.write('refresh', 'later token');
  expect(await openSecureStore().read('refresh')).toBe('later token');

  const undeletable = failing(IDBObjectStore.prototype, 'delete');
  await next.delete('refresh');
  undeletable.mockRestore();
  expect(await openSecureStore().read('refresh')).toBeUndefined();
});

test('a secret that was out of reach for a while is still there', async () => {
  const store = openSecureStore();
  await store.write('refresh', 'token');
  expect(await store.read('refresh')).toBe('token');
  const fault = failing(IDBObjectStore.prototype, 'get');
  await expect(store.read('refresh')).rejects.toThrow();
  const signedOut = openSecureStore();
  expect(await signedOut.read('refresh')).toBeUndefined();
  fault.mockRestore();
  expect(await signedOut.read('refresh')).toBeUndefined();
  expect(await store.read('refresh')).toBe('token');
  expect(await openSecureStore().read('refresh')).toBe('token');
});

test('a slow database is waited for only if it may hold a session, and stores what came meanwhile', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  // Nobody can open the database until it is deleted, which waits for this connection.
  const connection = await openDB('velmora-secure');
  void deleteDB('velmora-secure');
  const found = vi.fn();
  void openSecureStore(true).read('refresh').then(found);
  const store = openSecureStore(false);
  const read = store.read('refresh');
  await vi.advanceTimersByTimeAsync(5000);
  expect(await read).toBeUndefined();
  await store.write('refresh', 'token');
  expect(await store.read('refresh')).toBe('token');
  await vi.advanceTimersByTimeAsync(30_000);
  expect(found).not.toHaveBeenCalled();

  connection.close();
  await vi.waitFor(async () => expect(await openSecureStore().read('refresh')).toBe('token'));
  expect(found).toHaveBeenCalled();
});
