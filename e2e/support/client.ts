import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect } from 'vitest';
import { type RunningService, startService } from '../../service/app';

export interface ClientOptions {
  readonly locale?: string;
  readonly timezoneId?: string;
  readonly size?: { readonly width: number; readonly height: number };
  /** Runs before the client starts, for example to set the service's time. */
  readonly prepare?: (service: LocalService) => Promise<unknown>;
}

export interface Client {
  readonly page: Page;
  readonly context: BrowserContext;
  readonly service: LocalService;
}

/** The service that this journey's client talks to, with a world of its own. */
export class LocalService {
  constructor(private readonly running: RunningService) {}

  get url(): string {
    return this.running.url;
  }

  /** Sets the world as tests may: delays, refusals, time, balances. */
  async control<T = unknown>(path: string, body?: unknown, method?: string): Promise<T> {
    const answer = await fetch(`${this.url}/_control/${path}`, {
      method: method ?? (body === undefined ? 'GET' : 'POST'),
      headers: { accept: 'application/json', 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await answer.text();
    if (!answer.ok) throw new Error(`${path}: ${answer.status} ${text}`);
    return (text === '' ? undefined : JSON.parse(text)) as T;
  }

  requests(path: string): Promise<readonly ReceivedRequest[]> {
    return this.control(`requests?path=${encodeURIComponent(path)}`);
  }

  close(): Promise<void> {
    return this.running.close();
  }
}

export interface ReceivedRequest {
  readonly method: string;
  readonly path: string;
  readonly query: Readonly<Record<string, string>>;
  readonly body: unknown;
  readonly authorization?: string;
  readonly status: number;
}

/** The day's gifts are taken already, so that no pop-up lies over the tabs. */
export function withoutBonus(service: LocalService): Promise<unknown> {
  const answer = { path: '/ticket/dist/', status: 200, body: { supply: false }, times: 100 };
  return service.control('fail', answer);
}

/** Gives each test of a file clients in one browser, and closes what the test has opened. */
export function useClients(): (options?: ClientOptions) => Promise<Client> {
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

  return async (options = {}) => {
    const running = await startService({ port: 0, client: 'dist' });
    const service = new LocalService(running);
    open.push(() => service.close());
    await options.prepare?.(service);
    const context = await browser.newContext({
      baseURL: service.url,
      viewport: options.size ?? { width: 390, height: 844 },
      deviceScaleFactor: 2,
      hasTouch: true,
      isMobile: true,
      locale: options.locale ?? 'en-US',
      timezoneId: options.timezoneId ?? 'Asia/Tokyo',
    });
    open.push(() => context.close());
    const page = await context.newPage();
    page.on('pageerror', (error) => faults.push(String(error.stack ?? error)));
    return { page, context, service };
  };
}

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** What a screen reader or a keyboard would stumble over on the screen as it stands. */
export async function expectAccessible(page: Page): Promise<void> {
  await page.evaluate(axe);
  const violations = await page.evaluate(async () => {
    const { violations } = await (
      window as unknown as {
        axe: { run(options: object): Promise<{ violations: AxeViolation[] }> };
      }
    ).axe.run({ rules: { 'color-contrast': { enabled: false } } });
    return violations.map(({ id, nodes }) => `${id}: ${nodes.map((node) => node.html).join('\n')}`);
  });
  expect(violations).toEqual([]);
}

interface AxeViolation {
  readonly id: string;
  readonly nodes: readonly { readonly html: string }[];
}
