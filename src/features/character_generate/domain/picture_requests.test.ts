/*
 * Drives `PictureRequests` on a fake clock, with a service whose answers and picture channels are
 * operated by hand. A test chooses a word, accepts or refuses its request, and may then deliver a
 * picture. The callbacks record what happened in `seen`, which is compared at the end.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppException } from '@/shared/domain/app_exception';
import { failure, type Result, success } from '@/shared/domain/result';
import type { CharacterPromptSelection } from './character_prompt_selection';
import { type DesignFrame, PictureRequests } from './picture_requests';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * The async variant also lets promise callbacks run, so even `pass(0)` is enough for an answer to
 * be processed.
 */
const pass = vi.advanceTimersByTimeAsync;

/** Each design is represented by a word, which is also the id of its picture. */
function designing() {
  let chosen = '';
  const answers = new Map<string, (answer: Result<string>) => void>();
  const channels = new Map<string, (frame: DesignFrame) => void>();
  const seen = { sent: [] as string[], pictures: [] as string[], refusals: 0, isWaiting: false };
  const requests = new PictureRequests({
    // Read when called, so a delayed request gets the word that is current by then.
    selection: () => chosen as unknown as CharacterPromptSelection,
    send(look) {
      seen.sent.push(String(look));
      // The promise stays open until the test accepts or refuses this word.
      return new Promise((answer) => answers.set(String(look), answer));
    },
    listen(id, onFrame) {
      channels.set(id, onFrame);
      // Closing removes the entry, so the keys of `channels` are the channels that are open now.
      return () => channels.delete(id);
    },
    hasPicture: (id) => seen.pictures.some((picture) => picture.startsWith(id)),
    onAccepted() {},
    onRefused: () => void seen.refusals++,
    onPicture: ({ pictureId }, look) => void seen.pictures.push(`${pictureId} of ${look}`),
    onWaitingChanged: (isWaiting) => void Object.assign(seen, { isWaiting }),
  });
  const answer = (look: string, result: Result<string>) => {
    // Throws if the word was never sent, so answering also proves that the request went out.
    answers.get(look)!(result);
    return pass(0);
  };
  return {
    requests,
    channels,
    seen,
    choose(look: string) {
      chosen = look;
      requests.request();
    },
    accept: (look: string) => answer(look, success(look)),
    refuse: (look: string) => answer(look, failure(AppException.fromRawException('down'))),
    // Does nothing if the channel is closed. A different `pictureId` puts another design's picture
    // on the channel.
    deliver: (id: string, pictureId = id) => channels.get(id)?.({ pictureId, image: new Blob() }),
  };
}

// Red is sent at once and blue has to wait. Green replaces blue before the 500 ms are over, so
// blue is never sent. Red's picture arriving on green's channel must neither end the wait nor be
// added again.
test('quick taps cause one more request, and each picture keeps its own options', async () => {
  const { requests, seen, choose, accept, deliver } = designing();
  choose('red');
  choose('blue');
  await accept('red');
  deliver('red');
  await pass(400);
  expect(requests.isPending).toBe(true);
  choose('green');
  await pass(100);
  await accept('green');
  deliver('green', 'red');
  expect(seen.isWaiting).toBe(true);
  deliver('green');
  await pass(60_000);
  expect(seen).toMatchObject({
    sent: ['red', 'green'],
    pictures: ['red of red', 'green of green'],
    isWaiting: false,
  });
});

// Red's wait ends at 30 seconds and blue is sent, with 30 seconds of its own: still pending at 59,
// over at 60. Blue's channel stays open after that, so its late picture is still accepted.
test('a picture that never arrives blocks for 30 seconds, counted from each request', async () => {
  const { requests, channels, seen, choose, accept, deliver } = designing();
  choose('red');
  await accept('red');
  choose('blue');
  await pass(30_000);
  await accept('blue');
  await pass(29_000);
  expect([...channels.keys()]).toEqual(['blue']);
  expect(requests.isPending).toBe(true);
  await pass(1000);
  expect(requests.isPending).toBe(false);
  deliver('blue');
  expect(seen.pictures).toEqual(['blue of blue']);
});

// Blue is refused without the clock moving on, so it must have been sent as soon as red's refusal
// was processed.
test('a refusal is reported, ends the wait, and loses no queued tap', async () => {
  const { requests, seen, choose, refuse } = designing();
  choose('red');
  choose('blue');
  await refuse('red');
  await refuse('blue');
  expect(seen).toMatchObject({ sent: ['red', 'blue'], refusals: 2, isWaiting: false });
  expect(requests.isPending).toBe(false);
});

test('a reset drops the queue and the answer in flight, and leaves no channel open', async () => {
  const { requests, channels, seen, choose, accept } = designing();
  requests.rest('first');
  choose('red');
  choose('blue');
  // The reset comes before red's answer, which must then open no channel; the long wait shows that
  // blue isn't sent later either.
  requests.rest();
  await accept('red');
  await pass(60_000);
  expect(seen).toMatchObject({ sent: ['red'], isWaiting: false });
  expect(channels.size).toBe(0);
});
