/*
 * Builds the gallery page, serves it from a local service and flings through it on a slowed phone.
 * Meanwhile a loop inside the page logs the length of frames and the number of elements. Both
 * sides share one object in the page: the loop fills it until a flag is set there, then returns it
 * as plain data, from which the figures are computed.
 */
import type { Browser, CDPSession, Page } from 'playwright-core';
import { build } from 'vite';
import { startService } from '../../service/app';
import { type Figure, openPhone, slowdown } from './phone';

const gallery = 'node_modules/.cache/gallery';
const flings = 12;

/** Flings through a feed of 5,000 pictures, which stands in the gallery. */
export async function measureMasonry(browser: Browser): Promise<readonly Figure[]> {
  await build({
    logLevel: 'error',
    build: { outDir: gallery, emptyOutDir: true, rollupOptions: { input: 'gallery.html' } },
  });
  const service = await startService({ port: 0, client: gallery });
  const { page, session } = await openPhone(browser);
  await page.goto(`${service.url}/gallery.html?page=MasonryPage`);
  await page.waitForLoadState('networkidle');
  const { frames, elements } = await recordFrames(page, async () => {
    for (let count = 0; count < flings; count++) await fling(page, session);
  });
  await page.context().close();
  await service.close();

  frames.sort((a, b) => a - b);
  // With 200 sorted frames, 0.5 picks index 100 and 0.95 picks index 190. The index stays below
  // the length as long as the part is below 1.
  const share = (part: number) => frames[Math.floor(frames.length * part)]!.toFixed(1);
  return [
    {
      name: `5,000 pictures: time of a frame, median and 95 %, processor ÷ ${slowdown}`,
      value: `${share(0.5)} ms, ${share(0.95)} ms`,
    },
    {
      name: '5,000 pictures: elements on the page, fewest and most',
      value: `${Math.min(...elements)}, ${Math.max(...elements)}`,
    },
  ];
}

async function recordFrames(page: Page, use: () => Promise<void>) {
  const record = await page.evaluateHandle(() => ({
    frames: [] as number[],
    elements: [] as number[],
    isOver: false,
  }));
  // Not awaited here: the loop ends once `isOver` is set, which happens after `use`, so waiting
  // now would never finish.
  const recording = record.evaluate(async (it) => {
    let last = performance.now();
    while (!it.isOver) {
      const now = await new Promise<number>(requestAnimationFrame);
      it.frames.push(now - last);
      it.elements.push(document.querySelectorAll('*').length);
      last = now;
    }
    return it;
  });
  await use();
  await record.evaluate((it) => {
    it.isOver = true;
  });
  return recording;
}

/** A thumb's quick stroke up the screen, and the glide after it. */
async function fling(page: Page, session: CDPSession): Promise<void> {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: 195, y }],
    });
  await touch('touchStart', 750);
  // Eight moves, from 670 down to 110, follow closely on one another, so that the page glides on
  // after the thumb lifts.
  for (let y = 670; y >= 110; y -= 80) {
    await touch('touchMove', y);
    await page.waitForTimeout(12);
  }
  await touch('touchEnd');
  await page.waitForTimeout(700);
}
