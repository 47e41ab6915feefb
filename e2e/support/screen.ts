import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';

/** The page on top: those that are leaving can still be seen for a moment. */
export function shown(page: Page): Locator {
  return page.locator('[data-route]:not([inert])');
}

/** A page by the name of its route, wherever it lies. */
export function route(page: Page, name: string): Locator {
  return page.locator(`[data-route=${name}]`);
}

/** What is neither on a neighbour of a pager nor on a page below. */
export function inReach(place: Page | Locator): Locator {
  return ('page' in place ? place.page() : place).locator(':not([inert] *)');
}

export function button(place: Page | Locator, name: string | RegExp): Locator {
  return place.getByRole('button', { name, exact: true }).and(inReach(place));
}

export function tab(page: Page, name: string): Locator {
  return page.getByRole('navigation').getByRole('button', { name });
}

/** Opens the menu in the head of the page on top, and taps one of its rows. */
export async function chooseFromMenu(page: Page, name: string): Promise<void> {
  await shown(page).getByRole('button', { name: 'Menu', exact: true }).last().tap();
  await page.getByRole('dialog').getByRole('button', { name, exact: true }).tap();
}

/** Opens a link, a push message or a shortcut in the running client, as the device does. */
export async function openFragment(page: Page, fragment: string): Promise<void> {
  await page.evaluate((hash) => location.assign(hash), fragment);
}

export function openPageOf(page: Page, username: string): Promise<void> {
  return openFragment(page, `#link=${encodeURIComponent(`tarnvik://${username}/`)}`);
}

/** Opens a post by its link, and waits until it is on top. */
export async function openPost(page: Page, pictureId: string): Promise<void> {
  await openFragment(page, `#link=${encodeURIComponent(`tarnvik://p/${pictureId}/`)}`);
  await page.locator(`[data-route]:not([inert]) [data-hero="link-${pictureId}"]`).waitFor();
}

/**
 * Before time passes or a link from outside is opened. A client that is left open while its tokens
 * run out asks for new ones, and the next start would not know them yet.
 */
export async function closeClient(page: Page): Promise<void> {
  await page.goto('about:blank');
}

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** What a screen reader or a keyboard would stumble over on the screen as it stands. */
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
