import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';

/** The top page. Pages that are closing remain visible for a moment. */
export function shown(page: Page): Locator {
  return page.locator('[data-route]:not([inert])');
}

/** A page by its route's name, even if it is covered. */
export function route(page: Page, name: string): Locator {
  return page.locator(`[data-route=${name}]`);
}

/** Elements that are neither on a covered page nor on a pager's neighbouring page. */
export function inReach(place: Page | Locator): Locator {
  return ('page' in place ? place.page() : place).locator(':not([inert] *)');
}

export function button(place: Page | Locator, name: string | RegExp): Locator {
  return place.getByRole('button', { name, exact: true }).and(inReach(place));
}

export function tab(page: Page, name: string): Locator {
  return page.getByRole('navigation').getByRole('button', { name });
}

/** Opens the menu in the top page's title bar and taps a row. */
export async function chooseFromMenu(page: Page, name: string): Promise<void> {
  await shown(page).getByRole('button', { name: 'Menu', exact: true }).last().tap();
  await page.getByRole('dialog').getByRole('button', { name, exact: true }).tap();
}

/** Opens a link, a push message or an icon shortcut in the running client, as the device does. */
export async function openFragment(page: Page, fragment: string): Promise<void> {
  await page.evaluate((hash) => location.assign(hash), fragment);
}

export function openPageOf(page: Page, username: string): Promise<void> {
  return openFragment(page, `#link=${encodeURIComponent(`tarnvik://${username}/`)}`);
}

/** Opens a post by its link and waits until it is the top page. */
export async function openPost(page: Page, pictureId: string): Promise<void> {
  await openFragment(page, `#link=${encodeURIComponent(`tarnvik://p/${pictureId}/`)}`);
  await page.locator(`[data-route]:not([inert]) [data-hero="link-${pictureId}"]`).waitFor();
}

/**
 * Call it before moving the clock or opening a link from outside. An open client whose tokens
 * expire would renew them, and the next start would not know the new ones yet.
 */
export async function closeClient(page: Page): Promise<void> {
  await page.goto('about:blank');
}

/**
 * Whether the browser asks again for code that it has missed once. Up to Chromium 153, only a reload
 * of the page does.
 */
export function asksAgainForCode(page: Page): boolean {
  return Number.parseInt(page.context().browser()!.version(), 10) > 153;
}

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** Accessibility violations on the current screen. */
export async function accessibilityViolations(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe);
  return page.evaluate(async () => {
    const { violations } = await (
      window as unknown as {
        axe: { run(options: object): Promise<{ violations: AxeViolation[] }> };
      }
    ).axe.run({ resultTypes: ['violations'], rules: { 'color-contrast': { enabled: false } } });
    return violations.map(({ id, nodes }) => `${id}: ${nodes.map((node) => node.html).join('\n')}`);
  });
}

export async function expectAccessible(page: Page): Promise<void> {
  expect(await accessibilityViolations(page)).toEqual([]);
}

interface AxeViolation {
  readonly id: string;
  readonly nodes: readonly { readonly html: string }[];
}
