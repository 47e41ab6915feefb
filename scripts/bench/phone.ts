/*
 * Opens a page in a browser context of its own, with a phone's screen and touch, and slows its
 * processor through a DevTools session that callers get along with the page.
 */
import type { Browser, CDPSession, Page } from 'playwright-core';

/** How many times slower the phone's processor is than this machine. */
export const slowdown = 4;

export interface Figure {
  readonly name: string;
  readonly value: string;
}

export interface Phone {
  readonly page: Page;
  readonly session: CDPSession;
}

export async function openPhone(browser: Browser): Promise<Phone> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 3,
    hasTouch: true,
    isMobile: true,
  });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  // Stays in force until a caller sets another rate.
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return { page, session };
}
