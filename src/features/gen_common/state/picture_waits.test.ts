/*
 * Runs the polling for unfinished pictures on a fake clock against a fake storage, and checks when
 * requests go out and what state they leave behind. `join` starts a wait, `answer` decides the
 * status that a request gets, and `asked` records the requested ids in order. The tests move the
 * clock by hand, so the expected counts follow from the intervals.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { Container, override } from '@/state';
import { requestedPicture } from '../domain/requested_picture';
import { generateHistoryRepositoryProvider } from '../history/data/generate_history_repository';
import { generatedPictureProvider } from './generated_picture';
import { pictureWaitsProvider, screenInterval } from './picture_waits';

/**
 * Longer than `screenInterval`, so a wait with only this interval takes turns with the other
 * cards.
 */
const cardInterval = 10_000;
const host = 'http://storage.test:8080';
const logEvent = vi.fn();
/** The storage's response to each request, by picture id. */
let answer: (pictureId: string) => Promise<number>;
let asked: string[];
let ref: Container;

const pictureOf = (pictureId: string) =>
  requestedPicture(pictureId, 't2i', { aiModelId: 1, themeInputDataList: [] });
const join = (pictureId: string, interval = screenInterval) => {
  // The state isn't kept alive by its provider, so this listener holds it until the test has read
  // it.
  ref.listen(generatedPictureProvider(pictureId), () => {});
  return ref.read(pictureWaitsProvider).join(pictureOf(pictureId), interval);
};
const stateOf = (pictureId: string) => ref.read(generatedPictureProvider(pictureId));

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('navigator', {});
  logEvent.mockReset();
  asked = [];
  answer = async () => 404;
  vi.stubGlobal('fetch', async (address: string) => {
    // Any other address matches nothing, so the fetch rejects and no id is recorded.
    const id = /^http:\/\/storage\.test:8080\/picture\/(\w+)\.png$/.exec(address)![1]!;
    asked.push(id);
    return new Response(null, { status: await answer(id) });
  });
  const histories = { getGenerateHistories: async () => ({ ok: true, value: [] }) };
  ref = new Container([
    override(appSettingsProvider, { storageHost: host } as never),
    override(amplitudeServiceProvider, { logEvent } as never),
    override(generateHistoryRepositoryProvider, histories as never),
  ]);
});
afterEach(() => {
  // Disposal stops the waits and clears their timers, which belong to the fake clock; so it comes
  // before the real one returns.
  ref.dispose();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a picture is requested at once and every two seconds, and completed once', async () => {
  join('a');
  join('a', cardInterval);
  await vi.advanceTimersByTimeAsync(6100);
  // Requests go out at 0, 2000, 4000 and 6000 ms: the second wait shares the first one's timer,
  // and the shorter interval counts.
  expect(asked).toHaveLength(4);

  answer = async () => 200;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(asked).toHaveLength(5);
  expect(logEvent.mock.calls).toEqual([['completePictureCreate']]);
  expect(stateOf('a')).toMatchObject({
    kind: 'generated',
    picture: {
      previewImageUrl: `${host}/picture/a.png`,
      compressedImageUrl: `${host}/picture/press/a.webp`,
    },
  });
});

test('a finished picture merges what all who waited know of it', async () => {
  const [described, named] = [{ rawPrompt: 'A cat' }, { themeName: 'Seasons' }];
  join('a');
  // Each join overwrites only with fields that are neither undefined nor empty, so the prompt
  // survives the join that brings the theme name.
  for (const known of [described, named])
    ref.read(pictureWaitsProvider).join({ ...pictureOf('a'), ...known }, cardInterval);
  answer = async () => 200;
  await vi.advanceTimersByTimeAsync(screenInterval);
  expect(stateOf('a')).toMatchObject({ picture: { ...described, ...named } });
});

test('a slow answer delays no other picture, and a lost connection only delays its own', async () => {
  let arrive = (_status: number) => {};
  answer = () => new Promise((resolve) => (arrive = resolve));
  join('card', cardInterval);
  await vi.advanceTimersByTimeAsync(0);
  join('a');
  await vi.advanceTimersByTimeAsync(8000);
  // Neither request is answered yet, and a wait never asks again while its own request is open.
  // The card's open turn doesn't hold up `a`, whose interval needs no turn.
  expect(asked).toEqual(['card', 'a']);

  answer = () => Promise.reject(new TypeError('offline'));
  // `arrive` belongs to the latest request, that of `a`. Its interval has long passed, so it asks
  // again at once and meets the lost connection.
  arrive(404);
  await vi.advanceTimersByTimeAsync(4000);
  answer = async () => 200;
  await vi.advanceTimersByTimeAsync(2100);
  expect(stateOf('a')?.kind).toBe('generated');
});

test('a late answer is ignored', async () => {
  let arrive = (_status: number) => {};
  answer = () => new Promise((resolve) => (arrive = resolve));
  const leave = join('left');
  await vi.advanceTimersByTimeAsync(0);
  // Leaving removes the wait, so the answer finds no entry for it and is dropped.
  leave();
  arrive(200);
  await vi.advanceTimersByTimeAsync(0);
  expect(stateOf('left')).toBeUndefined();

  join('known');
  await vi.advanceTimersByTimeAsync(0);
  const edited = { ...pictureOf('known'), previewImageUrl: 'edited', isEdit: true };
  // Here the wait still exists when the answer comes, but the state is already `generated`;
  // completing it would overwrite the edit.
  ref.notifier(generatedPictureProvider('known')).open({ kind: 'generated', picture: edited });
  arrive(200);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(stateOf('known')).toEqual({ kind: 'generated', picture: edited });
  expect(logEvent).not.toHaveBeenCalled();
});

test('a hundred waiting cards share a few requests a second, and an open picture keeps its interval', async () => {
  for (let card = 0; card < 100; card += 1) join(`card${card}`, cardInterval);
  await vi.advanceTimersByTimeAsync(5000);
  asked = [];
  join('open');
  await vi.advanceTimersByTimeAsync(10_000);
  // At 0, 2000, 4000, 6000, 8000 and 10,000 ms.
  expect(asked.filter((id) => id === 'open')).toHaveLength(6);
  // Turns are 400 ms apart, so ten seconds hold at most 26 card requests; with the six of the open
  // picture that makes 32.
  expect(asked.length).toBeLessThanOrEqual(32);
  const cards = asked.filter((id) => id !== 'open');
  expect(new Set(cards).size).toBe(cards.length);
});
