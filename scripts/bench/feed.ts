import type { Browser } from 'playwright-core';
import { fling, type Point } from './fling';
import { type Frames, frameTimes, recordFrames } from './frames';
import { homeFeed, reachTile, setSlowdown, showHome, signInMember } from './member';
import { type Figure, type Phone, slowdown } from './phone';
import { openPlainPage } from './plain_page';

const feedLength = 5000;
const flings = 12;
/** Of a mobile network, in milliseconds: pictures come after their tiles. */
const latency = 100;

const low: Point = [195, 720];
const high: Point = [195, 160];

/** Flings through the home feed, at its start and 5,000 posts long, and through a post's neighbours. */
export async function measureFeed(browser: Browser): Promise<readonly Figure[]> {
  const member = await signInMember(browser);
  const { page, service } = member;
  await service.control('posts', { add: feedLength });
  const pictures = new Set<string>();
  page.on('request', (request) => {
    if (request.url().includes('/picture/press/')) pictures.add(request.url());
  });
  await showHome(page);
  // What the client fetches when it is idle is there by then.
  await page.waitForTimeout(5000);
  await setSlowdown(member, slowdown);
  await setLatency(member, latency);
  const atStart = await flingsOf(member, low, high);
  await loadAllAndGoToMiddle(member);
  const down = await flingsOf(member, low, high);
  // Twice as far, on into tiles that were never drawn: those are the ones that could move the others.
  const up = await flingsOf(member, high, low, 2 * flings);
  await page.waitForTimeout(2000);
  const plain = await openPlainPage(browser, [...pictures]);
  await setLatency(plain, latency);
  const limit = await flingsOf(plain, low, high);
  await plain.page.context().close();
  await openPostInView(member);
  const sideways = await flingsOf(member, [340, 400], [60, 400]);
  await member.leave();

  return [
    ...feedFigures('Home, page by page', atStart),
    ...feedFigures('Home, 5,000 posts, down', down),
    ...feedFigures('Home, 5,000 posts, back up', up),
    frameTimes('A plain page of the same pictures', limit.times),
    ...frameFigures("A post's neighbours", sideways),
  ];
}

function flingsOf(phone: Phone, from: Point, to: Point, times = flings): Promise<Frames> {
  return recordFrames(phone.page, async () => {
    for (let count = 0; count < times; count++) await fling(phone, from, to);
  });
}

async function setLatency({ session }: Phone, latency: number): Promise<void> {
  const unlimited = { offline: false, downloadThroughput: -1, uploadThroughput: -1 };
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', { ...unlimited, latency });
}

async function loadAllAndGoToMiddle(phone: Phone): Promise<void> {
  const { page } = phone;
  await setLatency(phone, 0);
  await setSlowdown(phone, 1);
  await homeFeed(page).evaluate(async (element, length) => {
    while (Number(element.querySelector('li:last-child')!.ariaPosInSet) < length) {
      element.scrollTop = element.scrollHeight;
      await new Promise(requestAnimationFrame);
    }
    element.scrollTop = element.scrollHeight / 2;
  }, feedLength);
  await page.waitForTimeout(3000);
  await setSlowdown(phone, slowdown);
  await setLatency(phone, latency);
}

async function openPostInView({ page }: Phone): Promise<void> {
  const first = await homeFeed(page).locator('li[data-index]').first().getAttribute('data-index');
  const { x, y } = await reachTile(page, Number(first));
  await page.waitForTimeout(1000);
  await page.touchscreen.tap(x, y);
  await page.locator('[data-route=PostRoute]').waitFor();
  await page.waitForTimeout(1500);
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
