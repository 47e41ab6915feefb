import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { useClients } from './support/client';
import { accessibilityViolations, inReach, route } from './support/screen';
import type { Visitor } from './tour/stops';

const build = 'dist-tour';
const openClient = useClients(build);

beforeAll(async () => {
  const vite = ['node_modules/vite/bin/vite.js', 'build', '--config', 'e2e/tour/vite.config.ts'];
  await promisify(execFile)(process.execPath, [...vite, '--outDir', build], {
    env: { ...process.env, NODE_ENV: 'production' },
  });
}, 300_000);

test.for<[Visitor, string | undefined]>([
  ['guest', undefined],
  ['member', 'member@example.com'],
  ['staff', 'staff@example.com'],
])('every route of a %s shows its content, and is accessible', async ([visitor, signedInAs]) => {
  const { page } = await openClient({ signedInAs });
  if (signedInAs === undefined) {
    await page.goto('/');
    await route(page, 'OnboardingRoute').waitFor();
  }

  for (const { name, shows } of await page.evaluate((who) => guide.plan(who), visitor)) {
    const opened = route(page, await page.evaluate((stop) => guide.open(stop), name)).last();
    await expect.poll(() => opened.ariaSnapshot(), { message: name }).toContain(shows);
    expect.soft(await accessibilityViolations(page), name).toEqual([]);
    expect.soft(await fieldsThatZoom(page), name).toEqual([]);
    // Up to Chromium 143, such an icon fills the page.
    expect.soft(await page.locator('svg[width*="("]').count(), name).toBe(0);

    // The editor uses the whole window, with its bar.
    if (name === 'EditRoute') continue;
    // A tablet in landscape.
    await page.setViewportSize({ width: 1180, height: 820 });
    await expect.poll(() => wideControls(page), { message: name }).toEqual([]);
    await page.setViewportSize({ width: 390, height: 844 });
  }
});

/** iOS zooms into the page when a field whose font is smaller than 16 pixels gets the focus. */
function fieldsThatZoom(page: Page): Promise<string[]> {
  return page
    .locator('input, textarea, select')
    .evaluateAll((fields) =>
      fields
        .filter((field) => Number.parseFloat(getComputedStyle(field).fontSize) < 16)
        .map((field) => field.outerHTML.slice(0, 200)),
    );
}

/**
 * The bars, buttons and fields that leave the middle column of a window that is wider than high.
 */
function wideControls(page: Page): Promise<string[]> {
  return page
    .locator('header, footer, nav, button, input, textarea, [role=tablist]')
    .and(inReach(page))
    .evaluateAll((controls) =>
      controls
        .filter((control) => control.getBoundingClientRect().width > innerHeight)
        .map((control) => control.outerHTML.slice(0, 200)),
    );
}
