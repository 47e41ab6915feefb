import type { Page } from 'playwright-core';

export type Point = readonly [x: number, y: number];

/** A finger or a mouse. What works with one should work with the other. */
export interface Pointer {
  down(point: Point): Promise<unknown>;
  move(point: Point): Promise<unknown>;
  up(): Promise<unknown>;
  tapTwice(point: Point): Promise<unknown>;
  tapDrifting(from: Point, to: Point): Promise<unknown>;
}

export async function fingerOn(page: Page): Promise<Pointer> {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: Point[]) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map(([x, y]) => ({ x, y })),
    });
  return {
    down: (point) => touch('touchStart', point),
    move: (point) => touch('touchMove', point),
    up: () => touch('touchEnd'),
    // Sent without waiting: delays on a busy machine would separate the taps or make one a long
    // press.
    tapTwice: (point) =>
      Promise.all([1, 2].flatMap(() => [touch('touchStart', point), touch('touchEnd')])),
    tapDrifting: (from, to) =>
      Promise.all([touch('touchStart', from), touch('touchMove', to), touch('touchEnd')]),
  };
}

export function mouseOn({ mouse }: Page): Pointer {
  return {
    down: (point) => mouse.move(...point).then(() => mouse.down()),
    move: (point) => mouse.move(...point),
    up: () => mouse.up(),
    tapTwice: (point) => mouse.dblclick(...point),
    tapDrifting: (from, to) =>
      Promise.all([mouse.move(...from), mouse.down(), mouse.move(...to), mouse.up()]),
  };
}

const stepsOfLeg = 6;
const secondsOfStep = 0.016;

/** Presses at the first point, moves through the others in straight lines, and releases. */
export async function drag(pointer: Pointer, start: Point, ...way: Point[]): Promise<void> {
  await pointer.down(start);
  let from = start;
  for (const to of way) {
    for (const point of pointsBetween(from, to)) await pointer.move(point);
    from = to;
  }
  await pointer.up();
}

/** A thumb's quick stroke. Its events carry their times, since a busy machine would slow it down. */
export async function fling(page: Page, from: Point, to: Point): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const way = [from, ...pointsBetween(from, to)];
  const startedAt = Date.now() / 1000 - way.length * secondsOfStep;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', step: number, ...points: Point[]) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map(([x, y]) => ({ x, y })),
      timestamp: startedAt + step * secondsOfStep,
    });
  await Promise.all([
    ...way.map((point, step) => touch(step === 0 ? 'touchStart' : 'touchMove', step, point)),
    touch('touchEnd', way.length),
  ]);
}

function pointsBetween([x, y]: Point, [toX, toY]: Point): Point[] {
  return Array.from({ length: stepsOfLeg }, (_, step) => {
    const share = (step + 1) / stepsOfLeg;
    return [x + (toX - x) * share, y + (toY - y) * share];
  });
}
