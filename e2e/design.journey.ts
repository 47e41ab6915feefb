/*
 * Follows the making of a character: by a guest who signs up afterwards, by a member whose
 * requests are refused, at the last design of a day, and beyond the daily limit. The service
 * decides how long a design takes and how many are used up, so a test can hold one back or reach
 * the limit at will. What is drawn is judged by its pixels, and what is confirmed or registered by
 * the recorded requests. Designs, confirmations and registrations are separate requests, and the
 * tests count them separately.
 */
import type { Locator, Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { finishGuestDesign, openGuestDesign } from './support/design';
import { withoutBonus } from './support/local_service';
import { button, expectAccessible, openFragment, openPost, route, shown } from './support/screen';

const openClient = useClients();

const tap = (page: Page, name: string) => button(shown(page), name).tap();
const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).tap();
/**
 * With several dialogs in the page, the last match belongs to the one that comes last in the
 * document.
 */
const answer = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).last().tap();

/**
 * The page must already show the view with the `Character` tab, which the tests reach through
 * `#quick=create`. Waiting for `Female` makes sure that the design can be changed when this
 * returns.
 */
async function openMemberDesign(page: Page): Promise<void> {
  await openTab(page, 'Character');
  await page.getByRole('button', { name: 'create new OC' }).tap();
  await button(shown(page), 'Female').waitFor();
}

/** How many of a picture's 10,000 sampled pixels have the colour in the middle of a swatch. */
async function pointsLike(swatch: Buffer, picture: Buffer): Promise<number> {
  // Gives 100 × 100 pixels of three bytes each, without alpha. Swatch and picture thus have the
  // same layout, whatever their size and format.
  const points = (file: Buffer) =>
    sharp(file).resize(100, 100, { fit: 'fill' }).removeAlpha().raw().toBuffer();
  // Pixel 5050 is in row 50, column 50, and its three bytes start at 15,150.
  const color = (await points(swatch)).subarray(3 * 5050, 3 * 5051);
  const all = await points(picture);
  let count = 0;
  for (let at = 0; at < all.length; at += 3) {
    // All three channels must be less than 24 away. A red of 200 in the swatch accepts 177 to 223.
    if (color.every((part, index) => Math.abs(part - all[at + index]!) < 24)) count += 1;
  }
  return count;
}

/**
 * `fetch` runs in the test's own process and not in the page, so the image needs a full address in
 * `src`; a relative one would be rejected.
 */
async function fileOf(image: Locator): Promise<Buffer> {
  return Buffer.from(await (await fetch((await image.getAttribute('src'))!)).arrayBuffer());
}

test('a guest designs a character, signs up, and makes a first picture with it', async () => {
  const { page, context, service } = await openClient({ prepare: withoutBonus });
  await context.grantPermissions(['notifications']);
  // Keeps the first design unfinished until the service's clock is moved on by the same 600
  // seconds, so that further choices fall into the waiting time.
  await service.control('settings', { designSeconds: 600, pictureSeconds: 0 });
  await page.goto('/');
  await openGuestDesign(page);
  for (const [step, next] of [
    ['selecting an appearance', 'Next'],
    ['selecting bangs', 'Next'],
    ["press 'Done'", 'Got it'],
  ] as const) {
    await page.getByRole('dialog', { name: step }).waitFor();
    await answer(page, next);
  }

  await openTab(page, 'Looks');
  await tap(page, 'Male');
  await openTab(page, 'Hair Color');
  await tap(page, 'Red');
  await tap(page, 'Teal');
  const teal = await fileOf(button(shown(page), 'Teal').locator('img'));
  await tap(page, 'Done');
  await page.getByText('Updating illustration').waitFor();
  // Set before the clock is moved, so that a design asked for from then on is ready at once.
  await service.control('settings', { designSeconds: 0 });
  await service.control('time', { advanceSeconds: 600 });
  // Male, Red and Teal are three choices, but they lead to just two requests.
  await expect.poll(() => service.requests('/character/avatar-create/')).toHaveLength(2);
  await shown(page).getByRole('progressbar').waitFor({ state: 'detached' });
  await tap(page, 'Undo');
  // One Undo leads from Teal straight to Violet. Red was replaced while the client was waiting and
  // isn't a step of its own.
  await shown(page).getByRole('button', { name: 'Violet', pressed: true }).waitFor();
  // Back to the female design, which has one more tab.
  await openTab(page, 'Accessory');
  await tap(page, 'Undo');
  await page.getByRole('tab', { name: 'Breast Size' }).waitFor();
  // The tab in use must stay selected although the number of tabs has changed around it.
  await page.getByRole('tab', { name: 'Accessory', selected: true }).waitFor();
  // Two steps forward bring the teal design back, whose colour is looked for in the finished
  // picture at the end.
  await tap(page, 'Redo');
  await tap(page, 'Redo');
  await expectAccessible(page);

  await finishGuestDesign(page);
  await shown(page).getByRole('textbox', { name: 'Email' }).fill('fresh@example.com');
  await shown(page).getByRole('textbox', { name: 'password' }).fill('any.sign: works1');
  await tap(page, 'Continue with Email');
  await page.getByText('to fresh@example.com').waitFor();
  const [mail] = await service.control<{ code: string }[]>('mail');
  await page.getByRole('textbox', { name: 'Confirm Code' }).fill(mail!.code);
  await tap(page, 'Continue');
  await route(page, 'BirthdayRoute').getByRole('button', { name: 'Continue' }).tap();
  await page.getByRole('navigation').waitFor();
  // An array in `toMatchObject` must also have the same length, so this demands a single
  // registration.
  expect(await service.requests('/character/quick-register/')).toMatchObject([
    { status: 200, body: { breasts: '' } },
  ]);

  await openFragment(page, '#quick=create');
  await answer(page, "Let's go!");
  await openTab(page, 'Prompt');
  await shown(page).getByRole('textbox').first().fill('smile,');
  await page.getByRole('button', { name: /^Create with/ }).tap();
  const picture = route(page, 'PreviewPictureRoute').locator('img[src*="/picture/press/"]');
  // More than 200 of 10,000 points, or 2 % of the picture, must be close to the teal of the
  // swatch.
  expect(await pointsLike(teal, await fileOf(picture.first()))).toBeGreaterThan(200);
});

test('refusals and a lost chibi leave a way on, and the character is made once', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  // Holds for one request: the next one to the same path is answered normally, as the statuses
  // checked at the end show.
  const refuse = (path: string) => service.control('fail', { path, status: 400, body: {} });
  const error = page.getByRole('alert').getByText('An error has occurred').last();
  // Holds the sockets that are open at the moment. The listener is added before the design is
  // opened, or an early socket would be missed and the final count of 0 would prove nothing.
  const sockets = new Set<unknown>();
  page.on('websocket', (socket) => {
    sockets.add(socket);
    socket.on('close', () => sockets.delete(socket));
  });
  await service.control('settings', { designSeconds: 0 });
  await openFragment(page, '#quick=create');
  const nextPage = page.waitForResponse(/character_preview_screen-.*\.js/);
  await openMemberDesign(page);
  await nextPage;
  await page.getByRole('slider').press('ArrowRight');
  await button(shown(page), 'Undo').waitFor();
  await refuse('/character/avatar-create/');
  await tap(page, 'Male');
  await error.waitFor();

  await refuse('/character/design-confirm/');
  await tap(page, 'Done');
  // Waits until the refused request is recorded. Tapping Done again earlier could meet a
  // confirmation that is still under way.
  await expect.poll(() => service.requests('/character/design-confirm/')).toHaveLength(1);
  await service.control('settings', { failingDesigns: 1 });
  await tap(page, 'Done');
  // The confirmed design led to a failed drawing, so Remake goes back and Done confirms once more.
  // This is the third of the confirmations checked below.
  await tap(page, 'Remake');
  await tap(page, 'Done');
  await page.getByRole('textbox', { name: 'Name' }).fill('Hikari');
  await tap(page, 'Chibi');
  await expectAccessible(page);
  await refuse('/character/design-register/');
  await tap(page, 'Complete!!');
  await expect.poll(() => service.requests('/character/design-register/')).toHaveLength(1);
  // This time the registration succeeds and the loading of the list after it fails. The screen
  // must close all the same, since staying there would invite a second registration.
  await refuse('/character/list/');
  await tap(page, 'Complete!!');
  await route(page, 'V3CharacterGenerateRoute').waitFor({ state: 'detached' });

  // The confirmed design is the one that was shown, not the refused one.
  const [drawn] = await service.requests('/character/avatar-create/');
  // The first request came from the slider and succeeded; the refused one for Male came second.
  // The confirmation carries the numbers as one string, so `[3, 0]` is compared as `3,0`.
  const { appearance } = drawn!.body as { appearance: number[] };
  expect(await service.requests('/character/design-confirm/')).toMatchObject(
    [400, 200, 200].map((status) => ({ status, body: { appearance: String(appearance) } })),
  );
  expect(await service.requests('/character/design-register/')).toMatchObject([
    { status: 400 },
    { status: 200, body: { avatar_name: 'Hikari' } },
  ]);
  await expect.poll(() => sockets.size).toBe(0);
});

test('the last design of a day is confirmed once, also while its user is elsewhere', async () => {
  const email = 'member@example.com';
  const { page, service } = await openClient({ signedInAs: email });
  await service.control('settings', { designSeconds: 0 });
  // Leaves one design for the day, as 25 are the limit in the next test. A second confirmation
  // would go beyond it.
  await service.control('designs', { email, count: 24 });
  await openFragment(page, '#quick=create');
  await openMemberDesign(page);
  await tap(page, 'Male');
  await button(shown(page), 'Undo').waitFor();
  await service.control('delay', { path: '/character/design-confirm/', milliseconds: 1500 });
  await tap(page, 'Done');
  await openPost(page, 'hana-harbour');
  // Looked up in the design's own route, because a post now lies above it. When the busy mark is
  // gone, the delayed confirmation has been answered.
  const done = route(page, 'V3CharacterGenerateRoute').locator('[aria-busy=true]');
  await done.waitFor({ state: 'detached' });
  await page.goBack();
  await tap(page, 'Done');
  await button(shown(page), 'Complete!!').waitFor();
  // The second Done went on with the design that was confirmed in the meantime and sent nothing.
  expect(await service.requests('/character/design-confirm/')).toHaveLength(1);
});

test('the daily limit holds for a design and for a picture, and the prompt below stays', async () => {
  const email = 'new@example.com';
  const { page, service } = await openClient({ signedInAs: email });
  const limit = "You have reached today's generation limit.";
  const upload = async () => {
    await tap(page, "Please upload character's image");
    // The wait for the file chooser begins before the tap that opens it. The path of the file is
    // relative to the directory in which the tests are started.
    const chooser = page.waitForEvent('filechooser');
    await answer(page, 'Album');
    await (await chooser).setFiles('public/assets/images/avatar/i2c_example/i2c_example1.png');
  };
  await service.control('designs', { email, count: 25 });
  await openFragment(page, '#quick=create');
  await openTab(page, 'Prompt');
  const prompt = route(page, 'T2iGenerateRoute').getByRole('textbox').first();
  await prompt.fill('a long walk by the sea');
  await openMemberDesign(page);
  await tap(page, 'Done');
  await page.getByRole('dialog', { name: limit }).waitFor();
  await answer(page, 'OK');

  await openMemberDesign(page);
  await tap(page, 'From Image');
  await upload();
  await page.getByRole('alert').getByText(limit).waitFor();
  await expectAccessible(page);
  // Takes one design back, so that the same upload that was just refused is now accepted.
  await service.control('designs', { email, count: 24 });
  await upload();
  await route(page, 'V3CharacterGenerateRoute').waitFor({ state: 'detached' });
  await service.control('time', { advanceSeconds: 8 });
  await button(shown(page), 'Newcomer').waitFor();
  expect(await prompt.inputValue()).toBe('a long walk by the sea');
  // At the limit, Done is answered by the dialog without a request to confirm, and a character
  // made from an image doesn't use this path either.
  expect(await service.requests('/character/design-confirm/')).toEqual([]);
});
