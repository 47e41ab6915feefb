/*
 * Drives a post's comment sheet in a browser against a local service: writing and replying, the
 * owner's moderation, the layout above an on-screen keyboard, and the setting for who may comment.
 * Each test opens its own client and works through the small locator helpers, which look their
 * elements up anew at each use. Failures are planted with `service.control`, and
 * `service.requests` tells what the client really sent. The steps of a test build on one another,
 * so their order matters.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { logIn } from './support/log_in';
import {
  button,
  chooseFromMenu,
  expectAccessible,
  openFragment,
  openPost,
  route,
  tab,
} from './support/screen';

const openClient = useClients();

/**
 * Stands for the height a keyboard leaves free, in two ways: the first test shrinks the whole
 * viewport to it, the second changes just the visual viewport while the page stays 844 pixels
 * high.
 */
const heightAboveKeyboard = 500;

const sheetOf = (page: Page) => page.getByRole('dialog', { name: 'Comments' });
const rowOf = (page: Page, words: string) =>
  sheetOf(page).locator('li > div:first-child').filter({ hasText: words });
const toast = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).last().waitFor();
const hasFocus = (field: Locator) => field.evaluate((it) => it === document.activeElement);

async function openComments(page: Page, pictureId: string) {
  await openPost(page, pictureId);
  await button(page, 'Comments').tap();
}

test('a visitor comments and replies by touch; the owner hides, reports and blocks by mouse', async () => {
  const { page, context, service } = await openClient({ signedInAs: 'sora@example.com' });
  const sheet = sheetOf(page);
  const field = sheet.getByRole('textbox');
  const send = () => button(sheet, 'Send').tap();
  await openComments(page, 'hana-morning');

  // A suggestion, an input method and an emoji all write into the field, which keeps the focus.
  await field.tap();
  await page.keyboard.type('Look @kaze');
  await button(sheet, /@kaze99/).tap();
  const keyboard = await context.newCDPSession(page);
  // The composition puts `そら` into the field as unfinished text, and `insertText` then commits `空`
  // in its place. The row awaited below therefore has one character there, not three.
  await keyboard.send('Input.imeSetComposition', {
    text: 'そら',
    selectionStart: 2,
    selectionEnd: 2,
  });
  await keyboard.send('Input.insertText', { text: '空' });
  await button(sheet, '🎉').tap();
  await send();
  await button(rowOf(page, 'Look @kaze99 空🎉'), '@kaze99').waitFor();
  expect([await field.inputValue(), await hasFocus(field)]).toEqual(['', true]);

  // A reply survives the picture picker, Escape and a lost connection.
  await button(rowOf(page, 'Selamat pagi'), 'Reply').tap();
  await button(sheet, 'Reply with an illustration').tap();
  await page
    .getByRole('dialog', { name: 'Reply with an illustration' })
    .locator('li button')
    .first()
    .tap();
  // `keyboard.type` writes to whatever has the focus, so typing must wait until the closed picker
  // has given it back to the field.
  await expect.poll(() => hasFocus(field)).toBe(true);
  await page.setViewportSize({ width: 390, height: heightAboveKeyboard });
  await page.keyboard.type('Pagi!');
  await page.keyboard.press('Escape');
  expect(await hasFocus(field)).toBe(false);
  await service.control('fail', { path: '/comment/post/', status: 500, times: 1 });
  await send();
  await toast(page, 'Failed to connect. Please try again later.');
  await expectAccessible(page);
  await send();
  await button(rowOf(page, 'Pagi!'), 'Illustration').waitFor();
  // Three posts are expected: the first comment, the reply that got the 500, and its repetition.
  // Equal bodies for the last two show that the failure lost neither the text nor the chosen
  // picture.
  const [, failed, sent] = await service.requests('/comment/post/');
  expect(sent?.body).toEqual(failed?.body);
  expect(sent?.body).toMatchObject({ body: 'Pagi!', reply_picture_id: expect.any(String) });

  await button(rowOf(page, 'Look'), 'Actions').tap();
  await button(page, 'Delete').tap();
  await rowOf(page, 'Look').waitFor({ state: 'detached' });
  expect(await field.getAttribute('placeholder')).toBe('Enter Text...');

  // `newPage` on the browser makes a new context, so the owner doesn't share the visitor's
  // session. Closing the page at the end also closes that context.
  const owner = await context.browser()!.newPage({ baseURL: service.url, hasTouch: true });
  await owner.goto('/');
  await logIn(owner, 'member@example.com');
  await owner.getByRole('navigation').waitFor();
  const click = (place: Page | Locator, name: string) => button(place, name).click();
  await openPost(owner, 'hana-morning');
  await click(owner, 'Comments');
  await click(sheetOf(owner), 'View 1 replies');
  await click(rowOf(owner, 'Pagi!').last(), 'Hide');
  await click(sheetOf(owner), 'See hidden comments');
  await click(sheetOf(owner), 'Show');
  await toast(owner, 'Showed');

  await click(rowOf(owner, 'Selamat'), 'Actions');
  await click(owner, 'Report');
  await click(owner, 'Yes');
  await toast(owner, 'Submitted');
  // The answer is searched as text, so the name is found however deeply it is nested.
  expect(JSON.stringify(await service.control('cloud'))).toContain('"username":"budi.senja"');

  // A half-written comment stays where it is, whatever is closed or opened above it.
  const reply = sheetOf(owner).getByRole('textbox');
  await reply.fill('Half a thou');
  await click(rowOf(owner, 'Selamat'), 'Actions');
  await click(owner, 'Block');
  await toast(owner, 'Blocked');
  await rowOf(owner, 'Selamat').waitFor({ state: 'detached' });
  await openFragment(owner, `#push=${encodeURIComponent('{"type":"reply-from-character"}')}`);
  await route(owner, 'ChatRoomListRoute').waitFor();
  await owner.goBack();
  expect(await reply.inputValue()).toBe('Half a thou');
  await owner.close();
});

test('comments that were opened sideways can be written upright, above a keyboard that covers the page', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await page.setViewportSize({ width: 844, height: 390 });
  await openComments(page, 'hana-morning');
  const field = sheetOf(page).getByRole('textbox');
  await field.waitFor();
  await page.setViewportSize({ width: 390, height: 844 });
  await field.tap();
  // An own property hides the `height` getter that `visualViewport` inherits. No real resize takes
  // place, so the event has to be sent by hand. The function runs in the page and gets the height
  // as an argument, because it can't see this module's constants.
  await page.evaluate((height) => {
    Object.defineProperty(window.visualViewport, 'height', { value: height });
    window.visualViewport!.dispatchEvent(new Event('resize'));
  }, heightAboveKeyboard);
  const lowerEdge = async () => {
    const { y, height } = (await field.boundingBox())!;
    return y + height;
  };
  await expect.poll(lowerEdge).toBeLessThan(heightAboveKeyboard);
});

test('privacy is saved at once, put back after a failure, and has its effect', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  const tap = (name: string) => button(page, name).tap();
  // `innerText` fails if several elements match, so reading the choice also checks that just one
  // is pressed.
  const chosen = () =>
    route(page, 'CommentSettingsRoute').locator('[aria-pressed=true]').innerText();
  await openComments(page, 'kaze99-1');
  await page.getByText('Only followed users can comment on this post.').waitFor();
  await button(rowOf(page, 'Those joints'), 'Actions').tap();
  await tap('Block');
  await route(page, 'PostRoute').waitFor({ state: 'detached' });

  await tab(page, 'My Page').tap();
  await chooseFromMenu(page, 'Information');
  await tap('Privacy');
  await tap('Blocked Users');
  await tap('Unblock');
  await button(page.getByRole('dialog'), 'Unblock').tap();
  await page.getByText("You haven't blocked anyone").waitFor();
  await tap('Back');

  await tap('Who Can Comment');
  // Limited to PATCH and to one request, so that the settings can still be read and the second
  // attempt succeeds.
  await service.control('fail', { path: '/user/privacy/', method: 'PATCH', status: 500, times: 1 });
  await tap('No one can comment');
  await toast(page, 'An error has occurred. Please try again in a while.');
  // Read after the error message, since the new choice may be shown until the failure is known.
  expect(await chosen()).toBe('Everyone can comment');
  await tap('No one can comment');
  await toast(page, 'Settings updated');
  await expectAccessible(page);

  await openComments(page, 'hana-guitar');
  await sheetOf(page).getByText('The author has disabled comments on this post.').waitFor();
  // `count` doesn't wait. The notice must be there first, or a sheet that is still loading would
  // pass as well.
  expect(await sheetOf(page).getByRole('textbox').count()).toBe(0);
});
