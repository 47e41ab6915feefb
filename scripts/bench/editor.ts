import type { Browser, Page } from 'playwright-core';
import { openEditor, openResult, type Spot, slide, straight, tool } from '../../e2e/support/editor';
import { LocalService, withoutBonus } from '../../e2e/support/local_service';
import { logIn } from '../../e2e/support/log_in';
import { frameTimes, recordFrames } from './frames';
import { type Figure, openPhone, type Phone, slowdown } from './phone';

const objects = 100;
const moves = 180;

/** Draws a line, and drags a bubble, among a hundred strokes, bubbles and texts. */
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
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  await tool(page, 'Pen').tap();
  const drawing = await measureGesture(phone, 'drawing');
  await tool(page, 'Layer').tap();
  const dragging = await measureGesture(phone, 'dragging');
  await page.context().close();
  await service.close();
  return [...drawing, ...dragging];
}

/** The bubbles lie in the middle, below half of the texts and strokes. */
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

/** A finger circles, one move for each frame of a display. */
async function measureGesture({ page, session }: Phone, name: string): Promise<readonly Figure[]> {
  const touch = (type: 'touchStart' | 'touchMove', [x, y]: Spot) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] });
  const renders = () => page.evaluate<number>('renders');
  await touch('touchStart', [195, 420]);
  await touch('touchMove', [215, 420]);
  await page.waitForTimeout(1000);
  const rendersBefore = await renders();
  const { times } = await recordFrames(page, async () => {
    for (let move = 0; move < moves; move++) {
      await touch('touchMove', [195 + 120 * Math.cos(move / 9), 420 + 120 * Math.sin(move / 7)]);
    }
  });
  const rendered = (await renders()) - rendersBefore;
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  const title = `Editor, ${name} among ${objects} objects`;
  return [
    frameTimes(title, times),
    {
      name: `${title}: React renders, before and during ${moves} moves`,
      value: `${rendersBefore}, ${rendered}`,
    },
  ];
}

/** React tells its developer tools of each render, also in a production build. */
const countRenders = `
  window.renders = 0;
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: () => (window.renders += 1),
  };
`;
