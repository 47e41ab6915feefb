/*
 * Opens posts one after another from the home feed on a slowed phone. For each post a listener is
 * set up first, then the tap is sent, and the page itself computes the time from the finger's lift
 * to the frame with the picture. This keeps the bench's round trips to the browser out of the
 * result.
 */
import type { Browser, Page } from 'playwright-core';
import { arriveAt, goBackTo, reachTile, setSlowdown, showHome, signInMember } from './member';
import { type Figure, slowdown } from './phone';

const openings = 20;

/** Measures from the tap on a post in the home feed to the first frame that shows it. */
export async function measureOpening(browser: Browser): Promise<readonly Figure[]> {
  const member = await signInMember(browser);
  const { page } = member;
  await showHome(page);
  await setSlowdown(member, slowdown);
  const times: number[] = [];
  // One more than `openings`, since the first is reported apart: 21 times, of which 20 go into the
  // median.
  for (let index = 0; index <= openings; index++) {
    const { x, y } = await reachTile(page, index);
    // A person looks before tapping.
    await page.waitForTimeout(index === 0 ? 4000 : 700);
    times.push(await timeOpening(page, x, y));
    await arriveAt(page, 'PostRoute');
    await page.waitForTimeout(700);
    await goBackTo(page, 'HomeRoute');
  }
  await member.leave();
  const [first, ...later] = times.map(Math.round);
  // Of 20 sorted times, index 10 is the upper of the two middle ones. An odd `openings` would give
  // a fractional index.
  later.sort((a, b) => a - b);
  const title = `processor ÷ ${slowdown} (at most 100 ms)`;
  return [
    { name: `Opening the first post: tap to frame, ${title}`, value: `${first} ms` },
    {
      name: `Opening ${openings} more: median and longest, ${title}`,
      value: `${later[openings / 2]} ms, ${later.at(-1)} ms`,
    },
  ];
}

async function timeOpening(page: Page, x: number, y: number): Promise<number> {
  // The promise is wrapped in an object because `evaluateHandle` would wait for a bare one, and
  // the tap that fulfils it comes later.
  const watch = await page.evaluateHandle(() => ({
    time: new Promise<PointerEvent>((lifted) => {
      addEventListener('pointerup', lifted, { capture: true, once: true });
    }).then(async ({ timeStamp }) => {
      do await new Promise(requestAnimationFrame);
      while (document.querySelector('[data-route=PostRoute] [data-hero] img') === null);
      // A task that is posted during a frame runs after its paint.
      await scheduler.postTask(() => {}, { priority: 'user-blocking' });
      return performance.now() - timeStamp;
    }),
  }));
  await page.touchscreen.tap(x, y);
  return watch.evaluate(({ time }) => time);
}
