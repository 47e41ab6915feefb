import type { Browser, CDPSession, Page } from 'playwright-core';
import { openEditor, openResult, type Spot, slide, straight, tool } from '../../e2e/support/editor';
import { LocalService, withoutBonus } from '../../e2e/support/local_service';
import { logIn } from '../../e2e/support/log_in';
import { frameTimes, spreadOf } from './frames';
import { type Figure, openPhone, type Phone, slowdown } from './phone';

const objects = 100;
const moves = 90;

/** Draws a line, drags a bubble and pans the view, with a hundred strokes, bubbles and texts. */
export async function measureEditor(browser: Browser): Promise<readonly Figure[]> {
  const service = await LocalService.start();
  await withoutBonus(service);
  const phone = await openPhone(browser);
  const { page, session } = phone;
  await page.addInitScript(countRenders);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await page.goto(service.url);
  await logIn(page);
  await openResult(page);
  await openEditor(page);
  await fillCanvas(page);
  await session.send('Performance.enable');

  await tool(page, 'Pen').tap();
  const drawing = await measureGesture(phone, 'drawing', [195, 420]);
  await tool(page, 'Layer').tap();
  const dragging = await measureGesture(phone, 'dragging', [195, 420]);
  const panning = await measureGesture(phone, 'panning', [20, 300]);
  await page.context().close();
  await service.close();
  return [...drawing, ...dragging, ...panning];
}

/** The bubbles are in the middle, below half of the texts and strokes. */
async function fillCanvas(page: Page): Promise<void> {
  for (let count = 0; count < objects; count++) {
    if (count % 2 === 0) {
      await tool(page, 'Pen').tap();
      await slide(page, straight([20, 200 + count * 3], [370, 520 - count * 3], 2));
    } else if (count < objects / 2) await tool(page, 'Speech bubble').tap();
    else {
      await tool(page, 'Text').tap();
      await page.keyboard.insertText(`こんにちは ${count}`);
    }
  }
}

/**
 * Moves a finger in circles: first to measure the processor time, then slowed down for the frames.
 */
async function measureGesture(phone: Phone, name: string, [x, y]: Spot): Promise<Figure[]> {
  const { page, session } = phone;
  const touch = (type: 'touchStart' | 'touchMove', step: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: x + 120 * Math.sin(step / 9), y: y + 120 * Math.sin(step / 7) }],
    });
  const renders = () => page.evaluate<number>('renders');
  await touch('touchStart', 0);
  await touch('touchMove', 2);
  await page.waitForTimeout(1000);
  const rendersBefore = await renders();

  const work: number[] = [];
  let spent = await processorTime(session);
  for (let move = 0; move < moves; move++) {
    await touch('touchMove', 3 + move);
    const before = spent;
    spent = await processorTime(session);
    work.push((spent - before) * slowdown);
  }

  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  const frames = await framesWithMove(page, async () => {
    for (let move = 0; move < moves; move++) await touch('touchMove', 3 + moves + move);
  });
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const rendered = (await renders()) - rendersBefore;
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });

  const title = `Editor, ${name} among ${objects} objects`;
  return [
    { name: `${title}: work per move × ${slowdown}, median and 95 %`, value: spreadOf(work) },
    frameTimes(title, frames),
    {
      name: `${title}: React renders, before and while moving`,
      value: `${rendersBefore}, ${rendered}`,
    },
  ];
}

/** In milliseconds: how long the page's thread has run, whatever else the machine does. */
async function processorTime(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'ThreadTime')!.value * 1000;
}

/** The durations of the frames that rendered a movement. Idle ones would improve the result. */
async function framesWithMove(page: Page, use: () => Promise<void>): Promise<readonly number[]> {
  const record = await page.evaluateHandle(() => {
    const times: number[] = [];
    const end = new AbortController();
    addEventListener(
      'pointermove',
      () => requestAnimationFrame((from) => requestAnimationFrame((to) => times.push(to - from))),
      { signal: end.signal },
    );
    return { times, end };
  });
  await use();
  return record.evaluate(({ times, end }) => {
    end.abort();
    return times;
  });
}

/** React reports each render to its developer tools, even in a production build. */
const countRenders = `
  window.renders = 0;
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: () => (window.renders += 1),
  };
`;
