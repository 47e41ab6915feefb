import type { Browser, Locator, Page } from 'playwright-core';
import { LocalService, withoutBonus } from '../../e2e/support/local_service';
import { logIn } from '../../e2e/support/log_in';
import { openPhone, type Phone } from './phone';

export const email = 'member@example.com';

export interface Member extends Phone {
  readonly service: LocalService;
  leave(): Promise<void>;
}

/** A logged-in phone with a local service of its own. It is not slowed down yet. */
export async function signInMember(browser: Browser): Promise<Member> {
  const service = await LocalService.start();
  await withoutBonus(service);
  const phone = await openPhone(browser);
  await setSlowdown(phone, 1);
  await phone.page.goto(service.url);
  await logIn(phone.page, email);
  await phone.page.getByRole('navigation').waitFor();
  const leave = async () => {
    await phone.page.context().close();
    await service.close();
  };
  return { ...phone, service, leave };
}

export async function setSlowdown({ session }: Phone, rate: number): Promise<void> {
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}

export async function showTab(page: Page, name: string): Promise<void> {
  await page.getByRole('navigation').getByRole('button', { name }).tap();
}

export async function showHome(page: Page): Promise<void> {
  await showTab(page, 'Gallery');
  await page.locator('[data-route=HomeRoute] li[data-index]:not([data-waits])').first().waitFor();
}

/** The scrolling element of the home feed. */
export function homeFeed(page: Page): Locator {
  return page.locator('[data-route=HomeRoute] [role=tabpanel] [tabindex="0"]').first();
}

/**
 * Scrolls to a post of the home feed, and resolves with the point where a thumb taps its picture.
 */
export function reachTile(page: Page, index: number): Promise<{ x: number; y: number }> {
  return homeFeed(page).evaluate(async (area, index) => {
    for (;;) {
      await new Promise(requestAnimationFrame);
      const tile = area.querySelector(`li[data-index="${index}"]`);
      const first = area.querySelector<HTMLElement>('li[data-index]')!;
      if (tile === null) area.scrollBy(0, 400 * Math.sign(index - Number(first.dataset.index)));
      else if (tile.hasAttribute('data-waits')) tile.scrollIntoView({ block: 'center' });
      else {
        tile.scrollIntoView({ block: 'center' });
        const { left, top } = tile.getBoundingClientRect();
        return { x: left + 50, y: top + 70 };
      }
    }
  }, index);
}

/** Waits until this page is on top and nothing moves. */
export async function arriveAt(page: Page, route: string): Promise<void> {
  await page.waitForFunction((route) => {
    const layer = document.querySelector(`[data-route=${route}]:not([inert])`);
    return layer !== null && layer.parentElement!.lastElementChild === layer;
  }, route);
}

export async function goBackTo(page: Page, route: string): Promise<void> {
  await page.evaluate(() => history.back());
  await arriveAt(page, route);
}

/** Opens the device's first chat room, closes its explanation, and stays there. */
export async function enterFirstRoom(page: Page, character: string): Promise<void> {
  await showTab(page, 'Chat');
  await page.getByRole('listitem').getByRole('button', { name: character }).first().tap();
  await page.getByRole('button', { name: "Let's go!" }).tap();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}
