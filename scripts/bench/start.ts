/*
 * Times how long the client takes to become usable, for several kinds of device and network. A
 * visitor is signed in once per build, and its phone is reused for the signed-in starts, so login
 * and browser cache carry over from one start to the next. A timed start prepares a device, sets
 * the network, opens the client and polls for the expected route; then it either parks the phone
 * on a blank page or closes it. An optional second build takes turns with the first and appears as
 * a ratio.
 */
import type { Browser, Page } from 'playwright-core';
import { logIn } from '../../e2e/support/log_in';
import { startService } from '../../service/app';
import type { RouteName } from '../../src/router/route';
import { scriptBudget } from '../start_files';
import { type Figure, openPhone, type Phone, slowdown } from './phone';

/**
 * Odd, so that the median is a measured time: index 3 of the 7 sorted ones.
 */
const turns = 7;

/** In milliseconds and bytes per second; -1 means no limit. */
const networks = {
  '9 Mbit/s, 100 ms': { latency: 100, downloadThroughput: 9e6 / 8, uploadThroughput: 9e6 / 8 },
  loopback: { latency: 0, downloadThroughput: -1, uploadThroughput: -1 },
};

interface Start {
  readonly name: string;
  readonly network: keyof typeof networks;
  /** Prepares a device on which the client is about to be opened. */
  readonly device: (visitor: Visitor) => Promise<Phone>;
  readonly shows: RouteName;
}

/**
 * `as const` keeps `shows` a literal, which the spreads below need to fit `RouteName`.
 */
const welcome = { name: 'Signed-out start', device: newDevice, shows: 'OnboardingRoute' } as const;
const createTab = { name: 'Signed-in start', device: ownDevice, shows: 'GenerateRoute' } as const;
const starts: readonly Start[] = [
  { ...welcome, network: '9 Mbit/s, 100 ms' },
  { ...createTab, network: '9 Mbit/s, 100 ms' },
  {
    ...createTab,
    network: '9 Mbit/s, 100 ms',
    name: 'Signed-in, new release',
    device: afterRelease,
  },
  { ...createTab, network: 'loopback' },
];

/** A person who opens the same build repeatedly. */
interface Visitor {
  readonly browser: Browser;
  readonly url: string;
  readonly signedIn: Phone;
}

export async function measureStart(browser: Browser, against?: string): Promise<Figure[]> {
  const service = await startService({ port: 0, client: 'dist' });
  const figures = [await measureScript(browser, service.url)];
  // This build comes first; `measureInTurns` relies on that order to tell its median from the
  // other's.
  const urls = against === undefined ? [service.url] : [service.url, against];
  const visitors = await Promise.all(urls.map((url) => signIn(browser, url)));
  for (const start of starts) figures.push(await measureInTurns(start, visitors));
  for (const { signedIn } of visitors) await signedIn.page.context().close();
  await service.close();
  return figures;
}

async function measureScript(browser: Browser, url: string): Promise<Figure> {
  const { page } = await openPhone(browser);
  const sizes: Promise<{ responseBodySize: number }>[] = [];
  page.on('requestfinished', (request) => {
    if (request.resourceType() === 'script') sizes.push(request.sizes());
  });
  await page.goto(url);
  await page.waitForSelector('#splash', { state: 'detached' });
  await page.waitForLoadState('networkidle');
  const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size.responseBodySize, 0);
  await page.context().close();
  return {
    name: `Signed-out start: script on the wire (at most ${scriptBudget / 1000} KB)`,
    value: `${(bytes / 1000).toFixed(1)} KB`,
  };
}

/** The builds alternate, so that other load on the machine affects them equally. */
async function measureInTurns(start: Start, visitors: readonly Visitor[]): Promise<Figure> {
  const times = visitors.map((): number[] => []);
  for (let turn = 0; turn < turns; turn++) {
    for (const [index, visitor] of visitors.entries()) {
      times[index]!.push(await timeStart(start, visitor));
    }
  }
  const [own, other] = times.map(median) as [number, number?];
  // Medians of 600 and 800 ms print as `600 ms, 0.75 of 800 ms`, so a ratio below 1 means that
  // this build is faster.
  const comparison = other ? `, ${(own / other).toFixed(2)} of ${other.toFixed()} ms` : '';
  return {
    name: `${start.name}: usable, median, ${start.network}, processor ÷ ${slowdown}`,
    value: `${own.toFixed()} ms${comparison}`,
  };
}

async function timeStart({ device, network, shows }: Start, visitor: Visitor): Promise<number> {
  const phone = await device(visitor);
  const { page, session } = phone;
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', { offline: false, ...networks[network] });
  // Returns as soon as the navigation is committed. Waiting for the load event would delay the
  // polling, and a page that is usable earlier would be timed too late.
  await page.goto(visitor.url, { waitUntil: 'commit' });
  const time = await timeWhenShown(page, shows);
  // The signed-in phone is needed for later turns, so it is only sent to a blank page; a new
  // device is thrown away with its context.
  if (phone === visitor.signedIn) await leave(page);
  else await page.context().close();
  return time;
}

/** By the page's own clock, which starts with the request for the page. */
function timeWhenShown(page: Page, route: RouteName): Promise<number> {
  return page.evaluate(async (selector) => {
    while (!document.querySelector(selector) || document.getElementById('splash')) {
      await new Promise(requestAnimationFrame);
    }
    return performance.now();
  }, `[data-route=${route}]`);
}

async function signIn(browser: Browser, url: string): Promise<Visitor> {
  const signedIn = await openPhone(browser);
  await signedIn.page.goto(url);
  await logIn(signedIn.page);
  await timeWhenShown(signedIn.page, 'GenerateRoute');
  // Lets the client's files arrive completely, so that the first timed start finds them in the
  // cache as later ones do.
  await leave(signedIn.page);
  return { browser, url, signedIn };
}

/** The browser caches only files that have arrived completely. */
async function leave(page: Page): Promise<void> {
  await page.waitForLoadState('networkidle');
  await page.goto('about:blank');
}

function newDevice({ browser }: Visitor): Promise<Phone> {
  return openPhone(browser);
}

async function ownDevice({ signedIn }: Visitor): Promise<Phone> {
  return signedIn;
}

/**
 * Drops the cached files but keeps the login. `leave` fills the cache again after the start, so
 * this has to run before every turn.
 */
async function afterRelease({ signedIn }: Visitor): Promise<Phone> {
  await signedIn.session.send('Network.clearBrowserCache');
  return signedIn;
}

function median(times: readonly number[]): number {
  return times.toSorted((a, b) => a - b)[times.length >> 1]!;
}
