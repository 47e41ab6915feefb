import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { slide, straight } from './support/editor';
import { withoutBonus } from './support/local_service';
import { logIn } from './support/log_in';
import { drag, fingerOn, fling, type Point } from './support/pointers';
import { button, closeClient, openFragment, openPost, route, shown, tab } from './support/screen';

const openClient = useClients();

async function middleOf(control: Locator): Promise<Point> {
  // Waits until the control has stopped moving.
  await control.tap({ trial: true });
  const { x, y, width, height } = (await control.boundingBox())!;
  return [x + width / 2, y + height / 2];
}

async function openMenu(page: Page): Promise<void> {
  await tab(page, 'My Page').tap();
  const tile = page.locator('[data-hero="Place.myPage-hana-morning"]');
  await tile.locator('xpath=../../button').click({ button: 'right' });
  await middleOf(page.getByRole('menuitem').first());
}

async function openPicture(page: Page): Promise<void> {
  await openPost(page, 'hana-morning');
  await button(route(page, 'PostRoute'), 'Illustration').tap();
  await middleOf(page.getByRole('dialog', { name: 'Illustration' }).getByRole('img').last());
}

async function openSettings(page: Page): Promise<void> {
  await openFragment(page, '#quick=create');
  await middleOf(page.getByRole('checkbox', { name: 'Use character' }));
}

/** From the settings of a picture. */
async function orderAndMinimize(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Prompt' }).tap();
  await page.getByRole('textbox', { name: 'Prompt' }).fill('castle');
  await button(page, /^Create with/).tap();
  await button(page, 'Minimize').tap();
  await middleOf(button(page, 'Enlarge'));
}

test('a thumb that drifts still taps, and a letter can be typed over itself', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await openFragment(page, '#quick=create');
  const [x, y] = await middleOf(page.getByRole('checkbox', { name: 'Use character' }));
  await drag(await fingerOn(page), [x, y], [x + 7, y + 2]);
  await page.getByRole('checkbox', { name: 'Use character', checked: false }).waitFor();

  await page.getByRole('tab', { name: 'Prompt' }).tap();
  const prompt = page.getByRole('textbox', { name: 'Prompt' });
  await prompt.fill('m');
  await prompt.selectText();
  await page.keyboard.type('moon');
  expect(await prompt.inputValue()).toBe('moon');
});

test('a tap right after a quick drag counts', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await service.control('settings', { pictureSeconds: 600 });
  const finger = await fingerOn(page);
  const clicked = await page.evaluateHandle(() => {
    const targets: unknown[] = [];
    addEventListener('click', ({ target }) => targets.push(target), true);
    return targets;
  });
  const top: Point = [195, 4];

  const drags: [place: string, open: () => Promise<unknown>, from: Point, to: Point][] = [
    ['a menu', () => openMenu(page), [195, 250], [200, 500]],
    ['a picture', () => openPicture(page), [195, 400], [200, 700]],
    ['the pages of tabs', () => openSettings(page), [330, 600], [60, 610]],
    ['the floating window', () => orderAndMinimize(page), [300, 170], [90, 175]],
  ];
  for (const [place, open, from, to] of drags) {
    await open();
    await clicked.evaluate((targets) => targets.splice(0));
    await fling(page, from, to);
    await drag(finger, top);
    await expect.poll(() => clicked.evaluate(({ length }) => length), { message: place }).toBe(1);
  }
});

test('one finger moves an enlarged page, two make it smaller, and drags then work again', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  const view = (side: 'scale' | 'offsetLeft') => page.evaluate((it) => visualViewport![it], side);
  await tab(page, 'Gallery').tap();
  await middleOf(page.getByRole('tab', { name: 'For You', selected: true }));
  await slide(page, straight([110, 30], [70, 30]), straight([280, 30], [320, 30]));
  await expect.poll(() => view('scale')).toBeGreaterThan(1.2);
  const before = await view('offsetLeft');
  // The browser multiplies these points by the scale.
  await slide(page, straight([100, 300], [40, 300]));
  await expect.poll(() => view('offsetLeft')).toBeGreaterThan(before + 5);
  await page.getByRole('tab', { name: 'For You', selected: true }).waitFor();

  await openPost(page, 'hana-morning');
  const pinch = () => slide(page, straight([10, 80], [80, 80]), straight([170, 80], [100, 80]));
  await expect.poll(() => pinch().then(() => view('scale'))).toBe(1);
  await middleOf(button(route(page, 'PostRoute'), 'Illustration'));
  await drag(await fingerOn(page), [200, 250], [240, 550]);
  await route(page, 'PostRoute').waitFor({ state: 'detached' });
});

test('a reload in the moment in which a page opens does not lead out of the client', async () => {
  const { page, context } = await openClient({ signedInAs: 'member@example.com' });
  await closeClient(page);
  await page.goto('/');
  const session = await context.newCDPSession(page);
  await page.exposeFunction('reload', () => void session.send('Page.reload').catch(() => {}));
  await page.waitForFunction(() => history.state?.depth > 0);
  await page.evaluate(() => {
    const { pushState } = history;
    history.pushState = (...entry) => {
      (window as unknown as { reload(): void }).reload();
      for (const end = performance.now() + 500; performance.now() < end; );
      pushState.apply(history, entry);
    };
  });
  const restart = page.waitForEvent('domcontentloaded');
  await button(page, 'From Text').evaluate((item: HTMLElement) => {
    setTimeout(() => item.click());
  });
  await restart;

  await tab(page, 'My Page').tap();
  await button(shown(page), 'Notifications').tap();
  await route(page, 'NotificationRoute').waitFor();
  await page.goBack();
  await route(page, 'NewMyUserRouteRoute').and(shown(page)).waitFor();
});

test('on a low screen all of a menu is in reach, and its actions drag it away too', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await page.setViewportSize({ width: 375, height: 500 });
  await openMenu(page);
  const actions = page.getByRole('menuitem');
  const [x, y] = await middleOf(actions.first());
  const last = (await actions.last().boundingBox())!;
  expect(last.y + last.height).toBeLessThan(501);

  await drag(await fingerOn(page), [x, y], [x, y + 200]);
  await page.getByRole('menu').waitFor({ state: 'detached' });
});

test('characters that fail to load hold the order back, and a lost connection after the alert is told', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  const create = button(page, /^Create with/);
  await service.control('fail', { path: '/character/list/', status: 500, times: 99 });
  await page.reload();
  await page.getByRole('navigation').waitFor();
  await openFragment(page, '#quick=create');
  // The pages below have such buttons, too.
  const reload = button(route(page, 'T2iGenerateRoute'), 'Reload');
  await reload.waitFor();
  expect(await create.isDisabled()).toBe(true);
  await service.control('fail', undefined, 'DELETE');
  await reload.tap();
  await button(page, 'レン').waitFor();

  await page.getByRole('tab', { name: 'Prompt' }).tap();
  await page.getByRole('textbox', { name: 'Prompt' }).fill('(cat:1.6), ');
  await page.getByRole('textbox', { name: 'Prompt' }).blur();
  await create.tap();
  await page.route('**/status/', (request) => request.abort(), { times: 1 });
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Continue/ })
    .tap();
  await page.getByText('An error has occurred').waitFor();
});

test('a log-in is given up with its screen', async () => {
  const { page } = await openClient({ prepare: withoutBonus });
  await page.goto('/');
  const answerLate = new Promise<() => Promise<void>>((held) => {
    void page.route('/api/token/', (request) => held(() => request.continue()), { times: 1 });
  });
  await logIn(page, 'staff@example.com');
  const answer = await answerLate;
  await page.goBack();
  await Promise.all([
    page.waitForEvent('requestfinished', (request) => request.url().endsWith('/api/token/')),
    answer(),
  ]);
  await logIn(page);
  await tab(page, 'My Page').tap();
  await page.getByText('hana_draws').first().waitFor();
});
