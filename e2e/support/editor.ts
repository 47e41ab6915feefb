import type { Locator, Page } from 'playwright-core';
import { route, tab } from './screen';

export type Spot = readonly [x: number, y: number];

export const editor = (page: Page): Locator => route(page, 'EditRoute');

export const tool = (page: Page, name: string): Locator =>
  editor(page).getByRole('button', { name, exact: true });

/** From the member's tabs to the result of their newest picture. */
export async function openResult(page: Page): Promise<void> {
  await tab(page, 'History').tap();
  await page.getByRole('article').first().getByRole('button').first().tap();
  await page.getByRole('heading', { name: 'Perfect!!' }).waitFor();
}

/** From a result to the editor, with the picture loaded. */
export async function openEditor(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Edit', exact: true }).tap();
  await tool(page, 'Speech bubble').tap({ trial: true });
}

/** Moves several fingers at the same time, each along its own path. */
export async function slide(page: Page, ...ways: readonly (readonly Spot[])[]): Promise<void> {
  const screen = await page.context().newCDPSession(page);
  for (const step of ways[0]!.keys()) {
    await screen.send('Input.dispatchTouchEvent', {
      type: step === 0 ? 'touchStart' : 'touchMove',
      touchPoints: ways.map((way, id) => ({ id, x: way[step]![0], y: way[step]![1] })),
    });
  }
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await screen.detach();
}

export function straight([x, y]: Spot, [toX, toY]: Spot, steps = 6): readonly Spot[] {
  return Array.from({ length: steps + 1 }, (_, step) => [
    x + ((toX - x) * step) / steps,
    y + ((toY - y) * step) / steps,
  ]);
}
