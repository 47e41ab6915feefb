// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { openDB } from 'idb';
import { beforeEach, expect, test, vi } from 'vitest';
import type { LoginHistory } from './model';
import { openStore } from './object_store';

const day = (date: number) => new Date(2024, 5, date);

beforeEach(() => {
  localStorage.clear();
  vi.stubGlobal('indexedDB', new IDBFactory());
});

test('numbers new rows and finds those dated at or after a moment', async () => {
  const { loginHistory, contestBonusHistory } = await openStore();
  const rows: LoginHistory[] = [
    { id: 0, loginAt: day(1) },
    { id: 0 },
    { id: 0, loginAt: day(3) },
    { id: 0, loginAt: day(2) },
  ];
  for (const row of rows) loginHistory.put(row);
  expect(rows.map(({ id }) => id)).toEqual([1, 2, 3, 4]);
  expect(loginHistory.since(day(2))).toEqual([rows[2], rows[3]]);
  expect(contestBonusHistory.since(new Date(0))).toEqual([]);
});

test('keeps dates before 1970 and of 1970 itself', async () => {
  const dates = [new Date(-1_500), new Date(0)];
  const { contestBonusHistory } = await openStore();
  for (const bonusAt of dates) contestBonusHistory.put({ id: 0, bonusAt });
  await vi.waitUntil(() => localStorage.length === 0);
  const reopened = (await openStore()).contestBonusHistory;
  expect(reopened.since(new Date(-2_000)).map(({ bonusAt }) => bonusAt)).toEqual(dates);
});

test('loses nothing when the page is closed right after a put', async () => {
  const { loginHistory } = await openStore();
  loginHistory.put({ id: 0, loginAt: day(1) });
  await vi.waitUntil(() => localStorage.length === 0);

  loginHistory.put({ id: 0, loginAt: day(2) });
  const left = { ...localStorage };
  await vi.waitUntil(() => localStorage.length === 0);
  // As if the page had closed before the database wrote the second row.
  await (await openDB('velmora-objects')).delete('LoginHistory', 2);
  Object.assign(localStorage, left);

  const dates = async () =>
    (await openStore()).loginHistory.since(new Date(0)).map(({ loginAt }) => loginAt);
  expect(await dates()).toEqual([day(1), day(2)]);
  await vi.waitUntil(() => localStorage.length === 0);
  expect(await dates()).toEqual([day(1), day(2)]);
});

test('starts without its database, and loses nothing once that opens again', async () => {
  (await openStore()).loginHistory.put({ id: 0, loginAt: day(1) });
  await vi.waitUntil(() => localStorage.length === 0);
  const fault = vi.spyOn(indexedDB, 'open').mockImplementation(() => {
    throw new DOMException('', 'UnknownError');
  });
  const { loginHistory } = await openStore();
  loginHistory.put({ id: 0, loginAt: day(2) });
  expect(loginHistory.since(day(1))).toHaveLength(1);
  fault.mockRestore();
  const rows = (await openStore()).loginHistory.since(day(1));
  expect(rows.map(({ loginAt }) => loginAt)).toEqual([day(1), day(2)]);
});

test('refuses a database that was written with another model', async () => {
  await openStore();
  await (await openDB('velmora-objects')).put('model', '{"entities":[]}', 'model');
  await expect(openStore()).rejects.toThrow('another model');
});
