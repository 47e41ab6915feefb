/*
 * Walks through the life of a member's own character, then through the card of somebody else's, in
 * a browser with touch input. The steps of the first test build on each other: the character moved
 * to the front is the one that is described, covered, renamed, shown to a visitor and deleted, so
 * their order can't be changed freely. The service is told to fail or delay single paths, and its
 * record of requests proves what the screen alone can't. dragRow does the reordering with plain
 * finger positions.
 */
import type { Locator, Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { logIn } from './support/log_in';
import { drag, fingerOn } from './support/pointers';
import {
  button,
  expectAccessible,
  openPageOf,
  openPost,
  route,
  shown,
  tab,
} from './support/screen';

const openClient = useClients();

test('a character is moved, described, covered, renamed, published, seen and deleted', async () => {
  const { page, context, service } = await openClient({ signedInAs: 'member@example.com' });
  const tap = (name: string | RegExp) => button(shown(page), name).tap();
  const field = (name: string) => shown(page).getByRole('textbox', { name, exact: true });
  const open = async (name: string, to: string) => {
    await tap(name);
    await route(page, to).waitFor();
  };
  // A locator joined with and() matches only an element that fits both sides, so a route that is
  // in the document but isn't the shown one doesn't end the wait.
  const back = async (to: string) => {
    await page.goBack();
    await route(page, to).and(shown(page)).waitFor();
  };
  await tab(page, 'My Page').tap();
  await button(page.getByRole('region', { name: 'Original Character' }), 'View All').tap();
  const list = route(page, 'CharacterListRoute');
  await button(list, 'Main Mio').waitFor();
  await expectAccessible(page);

  await service.control('fail', { path: '/character/change/', status: 500 });
  await dragRow(page, button(list, 'Captain Plum'), button(list, 'Main Mio'));
  await page.getByText('An error has occurred').waitFor();
  await dragRow(page, button(list, 'Captain Plum'), button(list, 'Main Mio'));
  // The total covers both drags. That the move took effect shows in the next tap, where the button
  // "Main Mio" has given way to "Main Captain Plum".
  await expect.poll(() => service.requests('/character/change/')).toHaveLength(3);

  // A character without a persona can't chat yet: the button opens the form.
  await tap('Main Captain Plum');
  await tap('Message');
  // The asterisk is refused because the saved string uses it as a separator between situation and
  // line, as the expected request body below shows.
  await field('Example of Dialogue 1').fill('Hold * on!');
  await tap('Save');
  await page.getByText('This field is required').waitFor();
  await page.getByText('Contains characters that cannot be entered').waitFor();
  await expectAccessible(page);
  await field('Example of Dialogue 1').fill('Hold on!');
  await tap('Do Not Specify a Situation');
  await tap('“What do you usually do?”');
  await tap('Add Dialogue');
  await field('Example of Dialogue 2').fill('Aye.');
  await tap('Do Not Specify a Situation');
  await expect.poll(() => button(shown(page), /usually do/).isDisabled()).toBe(true);
  // Going back leaves the second example without a situation. The first one's choice is disabled
  // here because it is already taken.
  await back('CharacterEditRoute');
  await field('Character Settings & World View').fill('Smells of blood.');
  await tap('Save');
  await button(page.getByRole('dialog'), 'OK').tap();
  await field('Character Settings & World View').fill('A stern captain.');
  await tap('Save');
  await page.getByText('Character settings updated').waitFor();
  // The first example becomes situation, asterisk, line; a dollar sign starts the next, and "Aye."
  // has no asterisk for want of a situation. An array in toMatchObject must also agree in length,
  // so neither of the two refused saves may have sent a request.
  expect(await service.requests('/chat/charactersetting/')).toMatchObject([
    { body: { sample_sentence: '“What do you usually do?”*Hold on!$Aye.' } },
  ]);
  await back('CharacterCardRoute');

  await tap('Edit Character');
  await open('Thumbnail', 'CharacterCoverRoute');
  await tap('Change');
  await tap(/A quiet town/);
  const cropped = shown(page).locator('img[src^="blob:"]');
  const isLandscape = (image: HTMLImageElement) => image.naturalWidth > image.naturalHeight;
  // Until the image has loaded both sizes are 0, and 0 > 0 is false, so the poll goes on. The
  // function runs inside the browser and can't use variables of this test.
  await expect.poll(() => cropped.evaluate(isLandscape), { timeout: 10_000 }).toBe(true);
  await expectAccessible(page);
  await tap('Done');
  await route(page, 'CharacterCoverSettingRoute').waitFor({ state: 'detached' });
  const coverUrl = await shown(page).getByRole('img', { name: 'Captain Plum' }).getAttribute('src');
  const cover = await sharp(await (await page.request.get(coverUrl!)).body()).metadata();
  // One digit of precision allows a difference below 0.05: 400 by 600 gives 0.667 and passes,
  // while a landscape or square picture gives 1 or more and fails.
  expect(cover.width / cover.height).toBeCloseTo(2 / 3, 1);
  await back('CharacterDetailRoute');

  await open('Name', 'CharacterNameRoute');
  await field('Name').fill('Admiral Plum of the Seas');
  await tap('Change');
  await open('Publish Settings', 'CharacterPublishSettingsRoute');
  await tap('Change');
  await tap('Public');
  await field('Public Profile').fill('One\nTwo\nThree\nFour');
  await tap('Save');
  // The form still lies over this route, so the new text is awaited as attached, not as visible.
  await route(page, 'CharacterPublishSettingsRoute')
    .getByText('Four')
    .waitFor({ state: 'attached' });
  // Until the save has ended, the form refuses Back.
  await button(shown(page), 'Save').waitFor();
  await back('CharacterPublishSettingsRoute');
  await back('CharacterDetailRoute');
  await expectAccessible(page);

  // A separate context shares no cookies or storage with the member, so both stay logged in side
  // by side. Without hasTouch, tap() would throw.
  const elsewhere = await context
    .browser()!
    .newContext({ baseURL: service.url, hasTouch: true, viewport: page.viewportSize() });
  const visitor = await elsewhere.newPage();
  await visitor.goto('/');
  await logIn(visitor, 'forest@example.com');
  await visitor.getByRole('navigation').waitFor();
  await openPageOf(visitor, 'hana_draws');
  await button(shown(visitor), 'Admiral Plum of the Seas').tap();
  await button(shown(visitor), 'Read more').tap();
  await button(shown(visitor), 'Close').waitFor();
  await elsewhere.close();

  await tap('Delete Character');
  await button(page.getByRole('dialog'), 'Delete').tap();
  const own = route(page, 'NewMyUserRouteRoute');
  // Waiting for Mio first makes sure the list has been drawn; on an empty page the absence of Plum
  // would prove nothing.
  await button(own, 'Mio').waitFor();
  await button(own, /Plum/).waitFor({ state: 'detached' });

  // Whoever has gone on to another page during the deletion doesn't come back to the character.
  await button(own, 'レン').tap();
  await tap('Edit Character');
  await tap('Delete Character');
  // The delay keeps the deletion pending while openPost moves on. The card must then vanish from
  // beneath the post, so that a single Back leads to the member's own page.
  await service.control('delay', { path: '/character/delete/', milliseconds: 1500 });
  await button(page.getByRole('dialog'), 'Delete').tap();
  await openPost(page, 'hana-harbour');
  await route(page, 'CharacterCardRoute').waitFor({ state: 'detached' });
  await back('NewMyUserRouteRoute');
});

test('the card of another’s character scrolls as one, and leads to one room and to a two-shot', async () => {
  const { page, service } = await openClient({ signedInAs: 'forest@example.com' });
  await openPageOf(page, 'sora_no_iro');
  await button(shown(page), '茜').tap();
  const card = route(page, 'CharacterCardRoute');
  const tabs = card.getByRole('tablist');
  await tabs.waitFor();
  await expectAccessible(page);

  const finger = await fingerOn(page);
  // Each poll drags 500 pixels upwards once more and reads the page number of the latest request,
  // until the third page of pictures has been asked for.
  const scrollOn = async () => {
    await drag(finger, [200, 700], [200, 200]);
    return (await service.requests('/v3/picture/pictures/character/')).at(-1)?.query.page;
  };
  await expect.poll(scrollOn, { timeout: 20_000 }).toBe('3');
  const head = (await card.locator('header').first().boundingBox())!;
  // After all that scrolling the tabs must sit right at the lower edge of the header, to within
  // half a pixel.
  expect((await tabs.boundingBox())!.y).toBeCloseTo(head.y + head.height, 0);

  await service.control('fail', { path: '/character/detail/', status: 500 });
  // Only the first visit brings up the dialog. The second must reuse the room, hence one creation
  // request for two taps on Message.
  for (const isFirst of [true, false]) {
    await button(card, 'Message').tap();
    await route(page, 'ChatRoomRoute').waitFor();
    if (isFirst) await button(page.getByRole('dialog'), "Let's go!").tap();
    await page.goBack();
  }
  expect(await service.requests('/chat/chatroom/create/')).toHaveLength(1);

  await button(card, 'Two-Shot').tap();
  await route(page, 'T2iGenerateRoute').waitFor();
});

/** Holds a row until it is lifted, drags it to another row, and releases it. */
async function dragRow(page: Page, row: Locator, to: Locator): Promise<void> {
  // A trial tap does the checks and scrolls the row into view without touching it, so the
  // positions measured next are those the finger will meet.
  await row.tap({ trial: true });
  const [from, target] = [(await row.boundingBox())!, (await to.boundingBox())!];
  const finger = await fingerOn(page);
  const place = page.locator('[data-dnd-placeholder]');
  await finger.down([200, from.y + 40]);
  // The placeholder appears once the row is lifted; moving before that would not drag it.
  await place.waitFor({ state: 'attached' });
  let tremor = 0;
  const placeAfterMove = async () => {
    // The finger alternates by one pixel, say 160, 159, 160, so that every poll is a real movement
    // and the placeholder gets another chance to follow.
    await finger.move([200, target.y + 40 - (tremor++ % 2)]);
    return Math.round((await place.boundingBox())!.y);
  };
  await expect.poll(placeAfterMove, { timeout: 10_000 }).toBe(Math.round(target.y));
  await finger.up();
  // The next drag measures the rows afresh, which needs this one to have settled.
  await place.waitFor({ state: 'detached' });
}
