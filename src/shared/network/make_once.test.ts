// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppException } from '@/shared/domain/app_exception';
import { failure, type Result, success } from '@/shared/domain/result';
import { delay } from '@/shared/utils/delay';
import { Container } from '@/state';
import { makeOnce, whenMade } from './make_once';

/** A service with a list that can be read or not, and that may answer or not. */
let things: string[];
let isReadable: boolean;
let ref: Container;
const lost = failure(AppException.fromRawException('offline'));
const send = vi.fn<() => Promise<Result<number>>>();
const made = vi.fn();

/**
 * Serves both as `before` and inside `find`, so its calls count both kinds of reading.
 */
const readThings = vi.fn(async () => {
  if (!isReadable) throw new Error('offline');
  return things.length;
});

async function press() {
  const outcome = await makeOnce<number, number>(ref, {
    key: 'thing',
    before: readThings,
    send,
    async find(before) {
      const now = await readThings();
      // A list that has grown since `before` counts as the change, and its new length is the
      // value.
      return now > before ? success(now) : undefined;
    },
  });
  whenMade(outcome, made);
  return outcome;
}

/**
 * The list becomes unreadable along with the lost answer. Otherwise the look that follows would
 * settle the matter at once, and no doubt would arise.
 */
function loseAnswer({ isMade }: { readonly isMade: boolean }): void {
  send.mockImplementationOnce(async () => {
    if (isMade) things.push('new');
    isReadable = false;
    return lost;
  });
}

const inDoubt = { ok: false, error: { code: 'inDoubt' } };

beforeEach(() => {
  vi.useFakeTimers();
  things = ['old'];
  isReadable = true;
  ref = new Container();
  // `push` returns the new length, so a first change to the one old thing succeeds with 2. The
  // reset also drops a one-time answer that an earlier test has left unused.
  send.mockReset().mockImplementation(async () => success(things.push('new')));
  made.mockReset();
});
afterEach(() => void vi.useRealTimers());

// If the lost change was made, its doubt ends with 2 and the next press adds a third thing. If
// not, the doubt ends untold and the next press is the one that gets 2.
test.each([
  { isMade: true, after: ['old', 'new', 'new'], told: [[2], [3]] },
  { isMade: false, after: ['old', 'new'], told: [[2]] },
])('a doubt ends by itself, and the next press is a new change: %o', async (row) => {
  loseAnswer(row);
  expect(await press()).toMatchObject(inDoubt);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(made).not.toHaveBeenCalled();

  isReadable = true;
  await vi.advanceTimersByTimeAsync(30_000);
  expect(made).toHaveBeenCalledTimes(row.isMade ? 1 : 0);
  await press();
  expect([things, made.mock.calls]).toEqual([row.after, row.told]);
});

test('a press during a doubt sends nothing before it knows, and alone learns the end', async () => {
  loseAnswer({ isMade: true });
  await press();
  expect(await press()).toMatchObject(inDoubt);
  readThings.mockClear();
  // Both presses have a loop that wakes after this second. The first finds that the second has
  // replaced its entry in `doubts` and stops without reading, so the one call is the second's.
  await vi.advanceTimersByTimeAsync(1000);
  // The earlier press may have wanted something else, and would set that right.
  expect(readThings).toHaveBeenCalledOnce();
  isReadable = true;
  expect(await press()).toEqual(success(2));
  await vi.advanceTimersByTimeAsync(60_000);
  expect([things, send.mock.calls.length, made.mock.calls]).toEqual([['old', 'new'], 1, [[2]]]);
});

test('a device that is online again ends a doubt at once', async () => {
  loseAnswer({ isMade: true });
  await press();
  // By now the pauses have doubled from one second to their longest, so only the event can bring
  // the next look without more time passing.
  await vi.advanceTimersByTimeAsync(100_000);
  isReadable = true;
  window.dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(0);
  expect(made).toHaveBeenCalledOnce();
});

test('a change is sent if what was there before is not known, but then nothing is taken for it', async () => {
  isReadable = false;
  expect(await press()).toEqual(success(2));
  send.mockImplementationOnce(async () => {
    isReadable = true;
    return lost;
  });
  // The list is readable again here, but `before` had failed, so `find` is never called and the
  // plain failure comes back instead of a doubt.
  expect(await press()).toEqual(lost);

  // A `before` that never settles is given up after a while, and the change is then sent as if the
  // reading had failed.
  readThings.mockReturnValueOnce(new Promise(() => {}));
  const late = press();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await late).toEqual(success(3));
});

test('two presses make one change, also if it is never answered, but not for ever', async () => {
  send.mockImplementationOnce(() => new Promise(() => {}));
  const presses = [press(), press()];
  await vi.advanceTimersByTimeAsync(120_000);
  expect(await Promise.all(presses)).toMatchObject([inDoubt, inDoubt]);
  expect(send).toHaveBeenCalledOnce();
  // After the silence the list could be read and had not grown. That cleared the entry in
  // `doubts`, so this press sends again.
  expect(await press()).toEqual(success(2));
});

test('an answer that comes when nobody waits any longer still counts', async () => {
  send.mockReturnValueOnce(delay(130_000).then(() => success(7)));
  const first = press();
  await vi.advanceTimersByTimeAsync(120_000);
  expect(await first).toMatchObject(inDoubt);
  expect(made).not.toHaveBeenCalled();
  // The doubt's `end` is the late answer itself, so its 7 is told at 130 seconds, without another
  // look at the list.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(made.mock.calls).toEqual([[7]]);
});

test('a logout ends a doubt', async () => {
  loseAnswer({ isMade: true });
  await press();
  ref.personLeaves();
  isReadable = true;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(made).not.toHaveBeenCalled();
});
