import 'fake-indexeddb/auto';
import { expect, test, vi } from 'vitest';
import { lastingDatabase } from './database';

const openNotes = () =>
  lastingDatabase<{ notes: { key: string; value: string } }>(crypto.randomUUID(), (database) => {
    database.createObjectStore('notes');
  });

test('all work that finds the connection closed goes on with the same new one', async () => {
  const withDatabase = openNotes();
  await withDatabase((database) => database.put('notes', 'Kept', 'first'));
  // Like Safari, `close` doesn't tell the connection's own page.
  await withDatabase(async (database) => database.close());
  const open = vi.spyOn(indexedDB, 'open');
  const read = () => withDatabase((database) => database.get('notes', 'first'));
  expect(await Promise.all([read(), read()])).toEqual(['Kept', 'Kept']);
  expect(await read()).toBe('Kept');
  expect(open).toHaveBeenCalledOnce();
});

test.each([
  ['UnknownError', 2],
  ['AbortError', 2],
  ['QuotaExceededError', 1],
])('work that always ends in an %s runs %i times', async (name, times) => {
  const failure = new DOMException('', name);
  const work = vi.fn().mockRejectedValue(failure);
  await expect(openNotes()(work)).rejects.toBe(failure);
  expect(work).toHaveBeenCalledTimes(times);
});
