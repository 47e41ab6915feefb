import type { Page } from 'playwright-core';
import { type Figure, slowdown } from './phone';

/** Runs `watch` in the page while that is used, and gives what it has found. */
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

/** How long each frame takes that the page draws while it is used, in milliseconds. */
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

/** In milliseconds: a frame that takes longer has missed one of a display with 60 a second. */
const lateAfter = 25;

export function frameTimes(name: string, times: readonly number[]): Figure {
  const inTime = (100 * times.filter((time) => time < lateAfter).length) / times.length;
  return {
    name: `${name}: frames in time; median and 95 %, processor ÷ ${slowdown}`,
    value: `${inTime.toFixed(1)} %; ${spreadOf(times)}`,
  };
}

/** The median of these milliseconds, and what 95 % of them stay below. */
export function spreadOf(times: readonly number[]): string {
  const sorted = [...times].sort((a, b) => a - b);
  const share = (part: number) => `${sorted[Math.floor(sorted.length * part)]!.toFixed(1)} ms`;
  return `${share(0.5)}, ${share(0.95)}`;
}
