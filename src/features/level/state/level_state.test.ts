/*
 * Runs the level state against a test client with prepared answers. The tests cover when a reward
 * counts as left, how a local claim holds against an older answer, and what remains after
 * incomplete or failed checks.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { crashReporterProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient } from '@/testing/test_client';
import {
  acquiredLevelProvider,
  childScoreProvider,
  getLevelCheck,
  lastLevelProvider,
  levelProvider,
  motherScoreProvider,
  rewardRemainProvider,
} from './level_state';

/**
 * The points work out as 130 - 100 = 30 gained of 201 - 100 = 101, as both bounds are rounded
 * first.
 */
const answer = {
  level: 12.4,
  old_level: 11,
  score: 130,
  necessary_previous_score: 100.4,
  necessary_next_score: 200.5,
};

/**
 * Signs in a fresh client and replaces the crash reporter with a mock, so that a test can count
 * the reported failures.
 */
async function start() {
  const record = vi.fn();
  const client = await startTestClient([
    override(crashReporterProvider, { record, setCollection: () => {} }),
  ]);
  onTestFinished(() => client.close());
  await client.signIn('member@example.com');
  const check = (status: number, body: unknown) => {
    client.answer('/level/check/', status, body);
    return getLevelCheck(client.ref);
  };
  return { ref: client.ref, check, record };
}

test('a reward is left after a whole level, unless none was ever taken', async () => {
  const { ref, check } = await start();
  // The gaps are 12.4 - 11 = 1.4 and 11.9 - 11 = 0.9, and only the first is a whole level. With 0
  // as the last claimed level the gap doesn't matter.
  for (const [change, isLeft] of [
    [{}, true],
    [{ level: 11.9 }, false],
    [{ old_level: 0 }, false],
  ] as const) {
    await check(200, { ...answer, ...change });
    expect(ref.read(rewardRemainProvider)).toBe(isLeft);
  }
});

test('a claimed reward stays claimed when an older check answers later', async () => {
  const { ref, check } = await start();
  // The answer below still says 11; the higher of the two levels has to win.
  ref.notifier(lastLevelProvider).noteGranted(12);
  await check(200, answer);
  expect(ref.read(acquiredLevelProvider)).toBe(12);
});

test('fields missing from a check keep their value, and a failed check is reported', async () => {
  const { ref, check, record } = await start();
  const shown = () =>
    [levelProvider, childScoreProvider, motherScoreProvider].map((p) => ref.read(p));
  await check(200, answer);
  await check(500, '');
  expect(shown()).toEqual([12.4, 30, 101]);
  // Without the score both point counts keep their values, though the two bounds are present. The
  // level itself still moves to 13.
  await check(200, { ...answer, level: 13, score: undefined });
  expect(shown()).toEqual([13, 30, 101]);
  // Only the 500 is reported; an answer without points isn't a failure.
  expect(record).toHaveBeenCalledOnce();
});
