import type { Browser } from 'playwright-core';
import { LocalService, withoutBonus } from '../../e2e/support/local_service';
import { logIn } from '../../e2e/support/log_in';
import { type Frames, frameTimes, recordFrames } from './frames';
import { type Figure, openPhone, type Phone, slowdown } from './phone';

const feedLength = 5000;
const flings = 12;
/** Of a mobile network, in milliseconds: pictures come after their tiles. */
const latency = 100;

type Point = readonly [x: number, y: number];

/** Flings through the home feed, at its start and 5,000 posts long, and through a post's neighbours. */
export async function measureFeed(browser: Browser): Promise<readonly Figure[]> {
  const service = await LocalService.start();
  await withoutBonus(service);
  await service.control('posts', { add: feedLength });
  const phone = await openPhone(browser);
  const { page } = phone;
  await page.goto(service.url);
  await logIn(page);
  await page.getByRole('navigation').getByRole('button', { name: 'Gallery' }).tap();
  await page.waitForLoadState('networkidle');
  await page.locator('li[data-index]:not([data-waits])').first().waitFor();

  const flingsOf = (from: Point, to: Point, times = flings) =>
    recordFrames(page, async () => {
      for (let count = 0; count < times; count++) await fling(phone, from, to);
    });
  await setLatency(phone, latency);
  const atStart = await flingsOf([195, 720], [195, 160]);
  await loadAllAndGoToMiddle(phone);
  const down = await flingsOf([195, 720], [195, 160]);
  // Twice as far, on into tiles that were never drawn: those are the ones that could move the others.
  const up = await flingsOf([195, 160], [195, 720], 2 * flings);
  await page.waitForTimeout(2000);
  await openPostInView(phone);
  const sideways = await flingsOf([340, 400], [60, 400]);
  await page.context().close();
  await service.close();

  return [
    ...feedFigures('Home, page by page', atStart),
    ...feedFigures('Home, 5,000 posts, down', down),
    ...feedFigures('Home, 5,000 posts, back up', up),
    ...frameFigures("A post's neighbours", sideways),
  ];
}

async function setLatency({ session }: Phone, latency: number): Promise<void> {
  const unlimited = { offline: false, downloadThroughput: -1, uploadThroughput: -1 };
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', { ...unlimited, latency });
}

async function loadAllAndGoToMiddle(phone: Phone): Promise<void> {
  const { page, session } = phone;
  await setLatency(phone, 0);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const area = page.getByRole('tabpanel').locator('[tabindex="0"]').first();
  await area.evaluate(async (element, length) => {
    while (Number(element.querySelector('li:last-child')!.ariaPosInSet) < length) {
      element.scrollTop = element.scrollHeight;
      await new Promise(requestAnimationFrame);
    }
    element.scrollTop = element.scrollHeight / 2;
  }, feedLength);
  await page.waitForTimeout(3000);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await setLatency(phone, latency);
}

async function openPostInView({ page }: Phone): Promise<void> {
  const tiles = page.locator('li[data-index]');
  const middle = tiles.nth(Math.floor((await tiles.count()) / 2));
  await middle.getByRole('button').first().tap();
  await page.locator('[data-route=PostRoute]').waitFor();
  await page.waitForTimeout(1500);
}

/** A thumb's quick stroke, and the glide after it. */
async function fling({ page, session }: Phone, from: Point, to: Point): Promise<void> {
  const steps = 7;
  const touch = (type: 'touchStart' | 'touchMove', step: number) => {
    const [x, y] = [0, 1].map((axis) => from[axis]! + ((to[axis]! - from[axis]!) * step) / steps);
    return session.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: x!, y: y! }] });
  };
  await touch('touchStart', 0);
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', step);
    await page.waitForTimeout(12);
  }
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await page.waitForTimeout(700);
}

function feedFigures(name: string, frames: Frames): readonly Figure[] {
  const blank = `${(frames.blankShare * 100).toFixed()} %`;
  return [
    ...frameFigures(name, frames),
    { name: `${name}: tiles that jumped, and that were blank`, value: `${frames.jumps}, ${blank}` },
  ];
}

function frameFigures(name: string, { times, elements }: Frames): readonly Figure[] {
  return [
    frameTimes(name, times),
    {
      name: `${name}: elements, fewest and most`,
      value: `${Math.min(...elements)}, ${Math.max(...elements)}`,
    },
  ];
}
