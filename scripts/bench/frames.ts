import type { Page } from 'playwright-core';
import { type Figure, slowdown } from './phone';

/** Runs `watch` in the page during `use`, and resolves with its result. */
export async function watchDuring<T>(
  page: Page,
  use: () => Promise<void>,
  watch: (usage: { isOver: boolean }) => Promise<T>,
): Promise<T> {
  const usage = await page.evaluateHandle(() => ({ isOver: false }));
  const found = usage.evaluate(watch);
  await use();
  await usage.evaluate((it) => {
    it.isOver = true;
  });
  return found;
}

/** The duration of each frame during `use`, in milliseconds. */
export function recordFrames(page: Page, use: () => Promise<void>): Promise<number[]> {
  return watchDuring(page, use, async (usage) => {
    const times: number[] = [];
    let last = await new Promise<number>(requestAnimationFrame);
    while (!usage.isOver) {
      const now = await new Promise<number>(requestAnimationFrame);
      times.push(now - last);
      last = now;
    }
    return times;
  });
}

/** In milliseconds. A longer frame has missed the next refresh of a 60 Hz display. */
const lateAfter = 25;

export function frameTimes(name: string, times: readonly number[]): Figure {
  const inTime = (100 * times.filter((time) => time < lateAfter).length) / times.length;
  return {
    name: `${name}: frames in time; median and 95 %, processor ÷ ${slowdown}`,
    value: `${inTime.toFixed(1)} %; ${spreadOf(times)}`,
  };
}

/** The median and the 95th percentile. */
export function spreadOf(times: readonly number[]): string {
  const sorted = [...times].sort((a, b) => a - b);
  const share = (part: number) => `${sorted[Math.floor(sorted.length * part)]!.toFixed(1)} ms`;
  return `${share(0.5)}, ${share(0.95)}`;
}
