/*
 * Checks the daily limit against a fake clock, in a container of its own.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Container } from '@/state';
import { countDesign, isAtDailyLimit, takeDesignCount } from './avatar_change_times';

test('without a new answer, the last design of a day counts at once, and the limit ends at midnight UTC', () => {
  vi.useFakeTimers({ now: new Date('2025-03-01T23:59:00Z') });
  onTestFinished(() => void vi.useRealTimers());
  const ref = new Container();
  // One below the limit of 25, so a single counted design reaches it.
  takeDesignCount(ref, 24);
  countDesign(ref);
  expect(isAtDailyLimit(ref)).toBe(true);
  vi.setSystemTime(new Date('2025-03-02T00:00:00Z'));
  expect(isAtDailyLimit(ref)).toBe(false);
});
