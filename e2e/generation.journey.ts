/*
 * Orders pictures from a written prompt and follows them through progress, refusal and the
 * history. The tests set the service's speed, limits, balance and maintenance, so that each
 * outcome comes about on demand. Two clocks are involved: `service.control('time')` moves the
 * service's time, which finishes a picture, while `page.clock` moves the browser's timers. The
 * second one works only after `page.clock.install()`.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { button, expectAccessible, openFragment, route, tab } from './support/screen';

const openClient = useClients();
const prompt = 'castle, sunset, clouds';

const promptField = (page: Page) => page.getByRole('textbox').first();

/**
 * Starts from a page that offers 'From Text' and leaves the Prompt tab open, which `promptField`
 * relies on later.
 */
async function writePrompt(page: Page, text: string) {
  await page.getByText('From Text').tap();
  await page.getByRole('tab', { name: 'Prompt' }).tap();
  await promptField(page).fill(text);
}

/** Spreads two fingers in the middle of the screen. */
async function spreadFingers(page: Page) {
  // Playwright's own touchscreen offers only a tap, so the gesture goes through Chromium's
  // debugging protocol.
  const screen = await page.context().newCDPSession(page);
  // Each entry of `apart` is half the distance between the fingers: 40 puts them at 155 and 235.
  // An empty list yields no points, as the end of a touch requires. The ids tie the moves to the
  // same two fingers.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', apart: number[]) =>
    screen.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: apart.flatMap((x) => [
        { id: 1, x: 195 - x, y: 420 },
        { id: 2, x: 195 + x, y: 420 },
      ]),
    });
  await touch('touchStart', [40]);
  // The fingers go from 80 to 140 pixels apart, a factor of 1.75, which leaves room above the 1.4
  // that the test asks for.
  for (const distance of [50, 60, 70]) await touch('touchMove', [distance]);
  await touch('touchEnd', []);
}

test('a new member asks for a picture, wanders off, and finds it finished', async () => {
  const { page, service } = await openClient({ signedInAs: 'new@example.com' });
  // Long enough that the picture can't finish before the test moves the service's time on.
  await service.control('settings', { pictureSeconds: 600 });
  await writePrompt(page, prompt);
  await page.getByRole('button', { name: /^Create with/ }).tap();
  await page.getByRole('status', { name: 'Creating' }).waitFor();
  await expectAccessible(page);

  await page.getByRole('button', { name: 'Minimize' }).tap();
  await route(page, 'T2iGenerateRoute').getByRole('button', { name: 'Back' }).tap();
  for (const name of ['Chat', 'My Page', 'History', 'Gallery']) await tab(page, name).tap();
  await service.control('time', { advanceSeconds: 600 });
  const floating = route(page, 'PreviewPictureRoute');
  const picture = floating.locator('img[src*="/picture/press/"]');
  await picture.waitFor();
  // Measured before it is enlarged, while the picture still floats in its small form.
  expect((await picture.boundingBox())!.width).toBeLessThan(132);
  await page.getByRole('button', { name: 'Enlarge' }).tap();
  await page.getByRole('heading', { name: 'Perfect!!' }).locator('[aria-live]').waitFor();

  await floating.getByRole('button', { name: 'Enlarge' }).tap();
  const viewer = page.getByRole('dialog', { name: 'Illustration' });
  const shown = viewer.getByRole('img', { name: 'Illustration' });
  // A trial tap does nothing but wait until the picture is visible, still and uncovered, so the
  // width below isn't taken in the middle of an animation.
  await shown.tap({ trial: true });
  const { width } = (await shown.boundingBox())!;
  await spreadFingers(page);
  await expect.poll(async () => (await shown.boundingBox())!.width).toBeGreaterThan(width * 1.4);

  await page.reload();
  await tab(page, 'History').tap();
  const card = page.getByRole('article').filter({ hasText: prompt });
  await card.locator('img[src*="/picture/press/"]').waitFor();
  await card.getByRole('button', { name: prompt }).tap();
  await page.getByRole('heading', { name: 'Perfect!!' }).waitFor();
  await expectAccessible(page);
  // Neither wandering through the tabs nor reloading may have sent the order again.
  const orders = await service.requests('/picture/create/');
  expect(orders.map(({ status }) => status)).toEqual([200]);
});

test('whatever refuses a picture on its way, the prompt stays and nothing is spent', async () => {
  const email = 'new@example.com';
  const { page, context, service } = await openClient({ signedInAs: email });
  // Noted before the first refusal, to be compared once the refusals are over.
  const balance = await service.control('balance', { email });
  await page.clock.install();
  const sensitive = `${prompt}, wine`;
  await writePrompt(page, sensitive);

  const press = () => page.getByRole('button', { name: /^Create with/ }).tap();
  // Checks that the prompt has survived, then makes the button ready for the next order. Each
  // refusal below ends with it.
  const expectPrompt = async (text = prompt) => {
    expect(await promptField(page).inputValue()).toBe(text);
    // Skips the button's cool-down.
    await page.clock.fastForward(7000);
  };
  const cancel = () => page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).tap();

  await press();
  await page.getByRole('dialog').getByText('wine').waitFor();
  await cancel();
  await expectPrompt(sensitive);
  await promptField(page).fill(prompt);

  // With no room in the queue, the next order is refused. The limit is raised again afterwards, so
  // that the next case fails for its own reason.
  await service.control('settings', { queueLimit: 0 });
  await press();
  await page.getByText('we have limited the number').waitFor();
  await expectPrompt();
  await service.control('settings', { queueLimit: 3 });

  // Some browsers never ask again for code that they have missed. This is preloaded last.
  await page.locator('link[href*=chat_room_page]').first().waitFor({ state: 'attached' });
  await context.setOffline(true);
  await press();
  await page.getByText('An error has occurred').waitFor();
  await context.setOffline(false);
  await expectPrompt();

  await service.control('fail', { path: '/picture/create/', status: 500 });
  await press();
  await page.getByRole('button', { name: 'Reload' }).tap();
  await expectPrompt();

  await service.control('settings', { maintenance: { textJa: '点検中', textEn: 'Closed' } });
  await press();
  await page.getByRole('heading', { name: 'Closed' }).waitFor();
  await expectAccessible(page);
  await page.goBack();
  // This link is opened while the service is closed. After the reload the prompt must be back, and
  // the notifications must not have opened.
  await openFragment(page, '#quick=view_notification');
  await service.control('settings', { maintenance: false });
  await page.getByRole('button', { name: 'Reload' }).tap();
  await expectPrompt();
  expect(await route(page, 'NotificationRoute').count()).toBe(0);

  // Has to come before the balance is overwritten below.
  expect(await service.control('balance', { email })).toEqual(balance);

  await service.control('balance', { email, ticket: 0, exp: 0, super: 0 });
  await press();
  await page.getByRole('dialog', { name: 'Not enough items' }).waitFor();
  await page.getByRole('button', { name: 'Close' }).tap();
  await expectPrompt();

  // Two tickets would pay for both orders, so it isn't the price that stops the second one. The
  // first must still be in progress afterwards.
  await service.control('balance', { email, ticket: 2 });
  await press();
  await page.getByRole('button', { name: 'View later' }).tap();
  await press();
  await page.getByText('The server is currently busy').waitFor();
  await expectPrompt();
  await page.getByRole('status', { name: 'Creating' }).waitFor();
});

test('the history shows its newest picture, even if it was read again below another page', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await service.control('settings', { pictureSeconds: 600 });
  await tab(page, 'History').tap();
  const cards = route(page, 'GenerateHistoryRoute').locator('article');
  // Opens the settings above the history, whose cards stay mounted and can be counted from here.
  await button(cards.first(), 'Use these settings').tap();
  const before = await cards.count();
  const path = '/v2/picture/picture-create-histories/';
  // Delays the reading of the history, so that its new card arrives while the other page still
  // covers it.
  await service.control('delay', { path, milliseconds: 500 });
  await button(page, /^Create with/).tap();
  await expect.poll(() => cards.count()).toBe(before + 1);
  await button(page, 'View later').tap();
  await button(page, 'Back').tap();
  // Waits until the upper page is gone, since the card's position is measured next.
  await route(page, 'T2iGenerateRoute').waitFor({ state: 'detached' });
  // The new card comes first, and must lie in view below the top of the page instead of being
  // scrolled out above it.
  expect((await cards.first().boundingBox())!.y).toBeGreaterThan(100);
});
