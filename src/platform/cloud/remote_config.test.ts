// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createRemoteConfig } from './remote_config';

const hour = 3_600_000;
const open = (cloudHost = 'https://cloud.example') =>
  createRemoteConfig(
    { cloudHost, platform: 'web' },
    { fetchTimeout: 10_000, minimumFetchInterval: hour },
  );

const answer = vi.fn<(url: string) => Promise<Response>>();

beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.stubGlobal('fetch', answer);
  answer.mockReset().mockImplementation(async () => Response.json({ price: 30, open: true }));
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('reads an absent key as false, 0 or an empty text, and texts of the operators by type', async () => {
  const values = { shown: 'TRUE', limit: '12', name: 'Scope', count: 7 };
  answer.mockResolvedValue(Response.json(values));
  const config = open();
  const read = (key: string) => [config.getBool(key), config.getInt(key), config.getText(key)];
  expect(read('shown')).toEqual([false, 0, '']);
  await config.fetchAndActivate();
  expect(read('shown')).toEqual([true, 0, 'TRUE']);
  expect(read('limit')).toEqual([false, 12, '12']);
  expect(read('name')).toEqual([false, 0, 'Scope']);
  expect(read('count')).toEqual([false, 7, '7']);
});

test('asks again only after the interval, also across starts', async () => {
  await open().fetchAndActivate();
  vi.setSystemTime(Date.now() + hour - 1);
  await open().fetchAndActivate();
  expect(answer).toHaveBeenCalledTimes(1);
  vi.setSystemTime(Date.now() + 1);
  await open().fetchAndActivate();
  expect(answer).toHaveBeenCalledTimes(2);
});

test.each([
  { body: '{}', status: 500 },
  { body: '<html>', status: 200 },
  { body: '[]', status: 200 },
  { body: 'null', status: 200 },
  { body: '"ok"', status: 200 },
])('a $status with $body leaves the last values, and the next start asks again', async (bad) => {
  await open().fetchAndActivate();
  vi.setSystemTime(Date.now() + hour);
  answer.mockResolvedValueOnce(new Response(bad.body, { status: bad.status }));
  const config = open();
  await expect(config.fetchAndActivate()).rejects.toThrow();
  expect(config.getInt('price')).toBe(30);
  await open().fetchAndActivate();
  expect(answer).toHaveBeenCalledTimes(3);
});

test('values that were fetched ahead count only from their activation', async () => {
  const config = open();
  config.prefetch();
  await new Promise((resolve) => setTimeout(resolve));
  expect([config.getInt('price'), open().getInt('price')]).toEqual([0, 0]);
  await config.fetchAndActivate();
  expect(config.getInt('price')).toBe(30);
  expect(answer).toHaveBeenCalledTimes(1);
});

test('never serves the values of another service', async () => {
  await open().fetchAndActivate();
  expect(open('https://other.example').getInt('price')).toBe(0);
});

test('a stored configuration that is cut off counts as absent', async () => {
  await open().fetchAndActivate();
  const [key, text] = Object.entries({ ...localStorage })[0]!;
  localStorage.setItem(key, text.slice(0, -1));
  expect(open().getInt('price')).toBe(0);
});
