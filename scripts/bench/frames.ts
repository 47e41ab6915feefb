import type { Page } from 'playwright-core';
import { type Figure, slowdown } from './phone';

export interface Frames {
  /** How long each took, in milliseconds. */
  readonly times: readonly number[];
  /** How many elements the page held in each. */
  readonly elements: readonly number[];
  /** How often a tile that could be seen stood elsewhere in its list a frame later. */
  readonly jumps: number;
  /** The share of the tiles in view that still waited for their picture, from 0 to 1. */
  readonly blankShare: number;
}

/** Watches every frame that the page draws while it is used. */
export async function recordFrames(page: Page, use: () => Promise<void>): Promise<Frames> {
  const control = await page.evaluateHandle(() => ({ isOver: false }));
  const recording = control.evaluate(async (it) => {
    const all = document.getElementsByTagName('*');
    const record = { times: [] as number[], elements: [] as number[], jumps: 0 };
    // An observer tells what is in view without forcing a layout, which would slow the frames down.
    const inView = new Set<HTMLElement>();
    const observer = new IntersectionObserver((entries) => {
      for (const { target, isIntersecting } of entries) {
        if (isIntersecting) inView.add(target as HTMLElement);
        else inView.delete(target as HTMLElement);
      }
    });
    const places = new WeakMap<HTMLElement, string | undefined>();
    let seen = 0;
    let blank = 0;
    let last = await new Promise<number>(requestAnimationFrame);
    while (!it.isOver) {
      const now = await new Promise<number>(requestAnimationFrame);
      record.times.push(now - last);
      record.elements.push(all.length);
      last = now;
      for (const tile of document.querySelectorAll<HTMLElement>('li[data-index]')) {
        observer.observe(tile);
        const waits = tile.hasAttribute('data-waits');
        if (inView.has(tile)) {
          seen += 1;
          if (waits) blank += 1;
        }
        if (waits || !inView.has(tile)) {
          places.delete(tile);
          continue;
        }
        const place = `${tile.style.left} ${tile.style.transform}`;
        if ((places.get(tile) ?? place) !== place) record.jumps += 1;
        // A tile that has just been uncovered is put in its place later in this frame, before the paint.
        places.set(tile, places.has(tile) ? place : undefined);
      }
    }
    observer.disconnect();
    return { ...record, blankShare: blank / Math.max(1, seen) };
  });
  await use();
  await control.evaluate((it) => {
    it.isOver = true;
  });
  return recording;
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
