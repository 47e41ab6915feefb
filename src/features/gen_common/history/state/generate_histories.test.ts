/*
 * Runs the history list against a test client that answers with prepared pages. The cases cover
 * what happens when finished pictures, further pages and upscale updates meet in the same list,
 * and when a page can't be read. Each test opens the list first, then changes it through the
 * notifier and compares the ids in order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { requestedPicture } from '../../domain/requested_picture';
import { historyFromGeneratedImage } from '../domain/generate_history';
import { generateHistoriesProvider } from './generate_histories';

const path = '/v2/picture/picture-create-histories/';
const entry = (picture_id: string, more = {}) => ({
  picture_id,
  time: '2026-01-02T03:04:05Z',
  upscale_status: 1,
  data: { raw_character: picture_id, model: 3 },
  ...more,
});
/**
 * Each character becomes one entry's id, so 'abc' is a page of three pictures.
 */
const page = (ids: string) => ({ results: [...ids].map((id) => entry(id)) });

let client: TestClient;
const histories = () => client.ref.read(generateHistoriesProvider);
const ids = () => histories().items.map(({ pictureId }) => pictureId);
const notifier = () => client.ref.notifier(generateHistoriesProvider);

async function open(answer: unknown): Promise<void> {
  client.answer(path, 200, answer);
  client.ref.listen(generateHistoriesProvider, () => {});
  // Waits only for the end of loading, so it also returns when the page has failed, which the last
  // test needs.
  await vi.waitFor(() => expect(histories().fetchStatus.kind).not.toBe('loading'));
}

beforeEach(async () => {
  client = await startTestClient();
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

test('a picture that finishes while the list loads more is listed once, at the top', async () => {
  await open(page('abc'));
  const picture = requestedPicture('b', 't2i', { aiModelId: 3, themeInputDataList: [] });
  // The id b is already listed, so this moves it up instead of adding a second entry.
  notifier().addToFirst(historyFromGeneratedImage(picture));
  notifier().addToFirst(historyFromGeneratedImage({ ...picture, pictureId: 'new' }));
  expect(ids()).toEqual(['new', 'b', 'a', 'c']);

  // The new picture has pushed the last one of the first page onto the second.
  client.answer(path, 200, page('cd'));
  // The page repeats c, which is already in the list, so only d may be appended.
  await notifier().fetchNextPage();
  expect(ids()).toEqual(['new', 'b', 'a', 'c', 'd']);
  // An empty page is what marks the end of the list.
  client.answer(path, 200, page(''));
  await notifier().fetchNextPage();
  expect(histories().fetchStatus.kind).toBe('lastData');

  // A freshly requested picture isn't upscaled, so c takes over that status, as b and new did on
  // being added; only a and d keep the one from the service.
  notifier().updateUpScaleStatus(
    requestedPicture('c', 't2i', { aiModelId: 3, themeInputDataList: [] }),
  );
  const upscaled = histories().items.filter(({ upScaleStatus }) => upScaleStatus !== 'notUpScaled');
  expect(upscaled.map(({ pictureId }) => pictureId)).toEqual(['a', 'd']);
});

test('a picture that finishes while the first page is in flight is kept', async () => {
  // Not awaited yet: the call has run up to its wait, so the list is still loading when the
  // picture is added.
  const opened = open(page('ab'));
  const picture = requestedPicture('new', 't2i', { aiModelId: 3, themeInputDataList: [] });
  notifier().addToFirst(historyFromGeneratedImage(picture));
  await opened;
  expect(ids()).toEqual(['new', 'a', 'b']);
});

test('an unreadable entry fails its whole page', async () => {
  // Entry a is readable by itself, yet it must not appear either, since the page is taken whole or
  // not at all.
  await open({ results: [entry('a'), entry('b', { upscale_status: 'ready' })] });
  expect(histories()).toMatchObject({ fetchStatus: { kind: 'error' }, items: [] });
});
