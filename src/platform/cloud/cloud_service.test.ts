import { afterEach, expect, test, vi } from 'vitest';
import { memorySecureStore } from '../secure_store';
import { createDocuments } from './documents';
import { createPush } from './push';

const settings = { cloudHost: 'https://cloud.example', platform: 'web' };

afterEach(() => vi.unstubAllGlobals());

test.each(['{}', '[]', 'null', ''])('%j is neither a receipt nor a push token', async (body) => {
  vi.stubGlobal('fetch', async () => new Response(body));
  await expect(createDocuments(settings).add('reports', {})).rejects.toThrow('"id"');

  const store = memorySecureStore();
  await expect(createPush(settings, store).token()).rejects.toThrow('"token"');
  expect(await store.read('pushToken')).toBeUndefined();
});
