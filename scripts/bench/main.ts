import { type Browser, chromium } from 'playwright-core';
import { logIn } from '../../e2e/support/log_in';
import { startService } from '../../service/app';
import { measureEditor } from './editor';
import { measureFeed } from './feed';
import { type Figure, openPhone, slowdown } from './phone';

async function main(): Promise<void> {
  const service = await startService({ port: 0, client: 'dist' });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  const figures = [
    ...(await measureFirstScreen(browser, service.url)),
    await measureCreateTab(browser, service.url),
    ...(await measureFeed(browser)),
    ...(await measureEditor(browser)),
  ];
  for (const { name, value } of figures) console.log(`${name.padEnd(72)} ${value}`);
  await browser.close();
  await service.close();
}

async function measureFirstScreen(browser: Browser, url: string): Promise<readonly Figure[]> {
  const { page } = await openPhone(browser);
  let scriptBytes = 0;
  page.on('requestfinished', async (request) => {
    if (request.resourceType() !== 'script') return;
    scriptBytes += (await request.sizes()).responseBodySize;
  });
  const startedAt = performance.now();
  await page.goto(url);
  await page.waitForSelector('#splash', { state: 'detached' });
  const milliseconds = performance.now() - startedAt;
  await page.waitForLoadState('networkidle');
  await page.context().close();
  return [
    {
      name: 'Signed-out start: script on the wire (at most 170 KB)',
      value: kilobytes(scriptBytes),
    },
    {
      name: `Signed-out start: first screen, processor ÷ ${slowdown}`,
      value: `${milliseconds.toFixed()} ms`,
    },
  ];
}

/** What somebody waits for who opens the client again, as most starts are. */
async function measureCreateTab(browser: Browser, url: string): Promise<Figure> {
  const { page } = await openPhone(browser);
  await page.goto(url);
  await logIn(page);
  await page.getByRole('navigation').waitFor();
  await page.goto('about:blank');
  const startedAt = performance.now();
  await page.goto(url);
  await page.locator('[data-route=GenerateRoute]').waitFor();
  const milliseconds = performance.now() - startedAt;
  await page.context().close();
  return {
    name: `Signed-in start: usable Create tab, processor ÷ ${slowdown}`,
    value: `${milliseconds.toFixed()} ms`,
  };
}

function kilobytes(bytes: number): string {
  return `${(bytes / 1000).toFixed(1)} KB`;
}

await main();
