import { expect, onTestFinished, test, vi } from 'vitest';
import { Container } from '@/state';
import { isAtDailyLimit, takeDesignCount } from './avatar_change_times';

test('the limit of a day ends at midnight UTC, also without a new answer', () => {
  vi.useFakeTimers({ now: new Date('2025-03-01T23:59:00Z') });
  onTestFinished(() => void vi.useRealTimers());
  const ref = new Container();
  takeDesignCount(ref, 25);
  expect(isAtDailyLimit(ref)).toBe(true);
  vi.setSystemTime(new Date('2025-03-02T00:00:00Z'));
  expect(isAtDailyLimit(ref)).toBe(false);
});
