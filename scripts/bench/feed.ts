import type { Browser } from 'playwright-core';
import { fling, type Point } from './fling';
import { frameTimes, recordFrames } from './frames';
import { homeFeed, type Member, setSlowdown, showHome, signInMember } from './member';
import { type Figure, type Phone, slowdown } from './phone';
import { openPlainPage } from './plain_page';
import { watchTiles } from './tiles';

const feedLength = 5000;
const flings = 12;
/** In milliseconds, like a mobile network. */
const latency = 100;

type Stroke = readonly [from: Point, to: Point];
const down: Stroke = [
  [195, 720],
  [195, 160],
];
const up: Stroke = [down[1], down[0]];
const sideways: Stroke = [
  [340, 400],
  [60, 400],
];

/**
 * Flings through the home feed, at its start and with 5,000 posts, and through a post's neighbours.
 */
export async function measureFeed(browser: Browser): Promise<readonly Figure[]> {
  const member = await signInMember(browser);
  const { page } = member;
  const pictures = await addPosts(member);
  await showHome(page);
  // By then, the client's idle preloading has finished.
  await page.waitForTimeout(5000);
  await delayPictures(member);
  await setSlowdown(member, slowdown);

  const figures = await measureFlings('Home, page by page', member, down);
  await loadAllAndGoToMiddle(member);
  figures.push(...(await measureFlings('Home, 5,000 posts, down', member, down)));
  // Upwards, into tiles that were never rendered: only those could move the others.
  await leapTo(member, 1 / 4);
  figures.push(...(await measureFlings('Home, 5,000 posts, up', member, up)));

  await setSlowdown(member, 1);
  const plain = await openPlainPage(browser, pictures);
  figures.push(await timeFlings('A plain page of the same pictures', plain, down));
  await plain.page.context().close();

  await page.locator('li[data-index] [data-hero]:not(:has(button))').nth(4).tap({ force: true });
  await page.locator('[data-route=PostRoute]').waitFor();
  await page.waitForTimeout(1500);
  await setSlowdown(member, slowdown);
  figures.push(...(await measureFlings("A post's neighbours", member, sideways)));
  await member.leave();
  return figures;
}

async function measureFlings(name: string, phone: Phone, stroke: Stroke): Promise<Figure[]> {
  return [
    await timeFlings(name, phone, stroke),
    await watchTiles(name, phone.page, () => flingOften(phone, stroke)),
  ];
}

async function timeFlings(name: string, phone: Phone, stroke: Stroke): Promise<Figure> {
  return frameTimes(name, await recordFrames(phone.page, () => flingOften(phone, stroke)));
}

async function flingOften(phone: Phone, [from, to]: Stroke): Promise<void> {
  for (let count = 0; count < flings; count++) await fling(phone, from, to);
}

/** Adds posts, and resolves with the URLs of the pictures that they repeat. */
async function addPosts({ service }: Member): Promise<readonly string[]> {
  const { pictures } = await service.control<{ pictures: string[] }>('posts', { add: feedLength });
  // The service draws a picture on its first request, on the processor that is being measured.
  await Promise.all(pictures.map(async (url) => (await fetch(url)).arrayBuffer()));
  return pictures;
}

function delayPictures({ service }: Member): Promise<unknown> {
  const always = Number.MAX_SAFE_INTEGER;
  return service.control('delay', {
    path: '/picture/press/*',
    milliseconds: latency,
    times: always,
  });
}

async function loadAllAndGoToMiddle(phone: Member): Promise<void> {
  await setSlowdown(phone, 1);
  await phone.service.control('fail', undefined, 'DELETE');
  await homeFeed(phone.page).evaluate(async (area, length) => {
    const tiles = area.getElementsByTagName('li');
    while (![...tiles].some(({ ariaPosInSet }) => Number(ariaPosInSet) >= length)) {
      area.scrollTop = area.scrollHeight;
      await new Promise(requestAnimationFrame);
    }
  }, feedLength);
  await leapTo(phone, 1 / 2);
  await delayPictures(phone);
  await setSlowdown(phone, slowdown);
}

async function leapTo({ page }: Phone, share: number): Promise<void> {
  await homeFeed(page).evaluate(
    (area, share) => area.scrollTo(0, area.scrollHeight * share),
    share,
  );
  await page.waitForTimeout(3000);
}
