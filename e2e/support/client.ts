import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect } from 'vitest';
import { LocalService, withoutBonus } from './local_service';
import { logIn } from './log_in';

interface ClientOptions {
  readonly timezoneId?: string;
  /** Runs before the client starts, for example to set the service's clock. */
  readonly prepare?: (service: LocalService) => Promise<unknown>;
  /** Starts the client logged in as this person, on its tabs and without daily gifts. */
  readonly signedInAs?: string;
  /** Makes this a second device that uses another client's service. */
  readonly sharing?: LocalService;
}

export interface Client {
  readonly page: Page;
  readonly context: BrowserContext;
  readonly service: LocalService;
}

/**
 * Returns a function that opens clients in a browser, which a test file shares. Everything that a
 * test has opened is closed after it. The clients run from `dist`, or from another build's folder.
 */
export function useClients(build?: string): (options?: ClientOptions) => Promise<Client> {
  let browser: Browser;
  const open: (() => Promise<void>)[] = [];
  const faults: string[] = [];

  beforeAll(async () => {
    browser = await chromium.launch({
      executablePath: process.env.CHROMIUM_PATH,
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    });
  });
  afterEach(async () => {
    for (const close of open.splice(0).reverse()) await close();
    expect(faults.splice(0), 'errors that nothing in the client caught').toEqual([]);
  });
  afterAll(() => browser.close());

  return async ({ timezoneId = 'Asia/Tokyo', prepare, signedInAs, sharing } = {}) => {
    const service = sharing ?? (await LocalService.start(build));
    if (sharing === undefined) {
      open.push(() => service.close());
      await keepFromEvenHour(service);
    }
    await prepare?.(service);
    const context = await browser.newContext({
      baseURL: service.url,
      viewport: { width: 390, height: 844 },
      deviceScaleFactor: 2,
      hasTouch: true,
      isMobile: true,
      locale: 'en-US',
      timezoneId,
    });
    open.push(() => context.close());
    context.on('weberror', (fault) => faults.push(String(fault.error().stack ?? fault.error())));
    const page = await context.newPage();
    if (signedInAs !== undefined) {
      await withoutBonus(service);
      await page.goto('/');
      await logIn(page, signedInAs);
      await page.getByRole('navigation').waitFor();
    }
    return { page, context, service };
  };
}

/**
 * Free tickets and daily gifts arrive at even hours, UTC. If one is near, this turns the service's
 * clock back by a few minutes, so that they don't arrive in the middle of a journey.
 */
async function keepFromEvenHour(service: LocalService): Promise<void> {
  const interval = 2 * 60 * 60 * 1000;
  const latest = Math.ceil(Date.now() / interval) * interval - 5 * 60 * 1000;
  if (Date.now() > latest) {
    await service.control('reset', { now: new Date(latest).toISOString() });
  }
}

/** Sets flags on the device, as a sign-up or a first post would. */
export function setFlags(page: Page, ...flags: readonly string[]): Promise<void> {
  return page.evaluate((keys) => {
    for (const key of keys) localStorage.setItem(`velmora.preference.${key}`, 'true');
  }, flags);
}
