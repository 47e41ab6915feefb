import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { setFlags, useClients } from './support/client';
import {
  button,
  chooseFromMenu,
  expectAccessible,
  openFragment,
  openPageOf,
  route,
  shown,
  tab,
} from './support/screen';

const openClient = useClients();

const card = (within: Page | Locator, name: string) => within.getByRole('article', { name });
const mark = (page: Page, words: string) => page.getByRole('dialog', { name: words });

/** Taps the target of a coach mark and waits until the mark is gone. */
async function follow(page: Page, words: string) {
  const spotlight = await button(mark(page, words), 'Next').first().elementHandle();
  await spotlight!.tap();
  await spotlight!.waitForElementState('hidden');
}

/** With the flags that a sign-up sets on the device. */
async function openAsNewcomer(signedInAs: string, ...more: readonly string[]) {
  const client = await openClient({ signedInAs });
  await setFlags(
    client.page,
    'shouldShowGenerateTutorial',
    'shouldShowLevelTicketTutorial',
    ...more,
  );
  await client.page.reload();
  return client;
}

test('a newcomer is led to a picture, its history, the level and the next picture, one at a time', async () => {
  const { page, service } = await openAsNewcomer(
    'sora@example.com',
    'shouldShowHistoryTutorial',
    'shouldShow2ndTutorial',
  );
  await service.control('settings', { pictureSeconds: 600 });
  const first = mark(page, 'illustration with your character');
  await first.waitFor();
  await openPageOf(page, 'hana_draws');
  await first.waitFor({ state: 'detached' });
  await page.goBack();
  await first.waitFor();
  await page.setViewportSize({ width: 844, height: 390 });
  const card = page.getByRole('article', { includeHidden: true }).first();
  await expect.poll(() => button(first, 'Next').boundingBox()).toEqual(await card.boundingBox());
  await expect.poll(async () => (await card.boundingBox())!.y).toBeLessThan(250);
  await page.setViewportSize({ width: 390, height: 844 });
  await follow(page, 'illustration with your character');
  await mark(page, 'Botanical Art').waitFor();
  await page.goBack();
  await follow(page, 'Botanical Art');
  await follow(page, 'Your character will appear');
  await follow(page, 'Your choice will be reflected');
  await follow(page, 'Your choice will be reflected');
  await follow(page, 'Type "double v"');
  await page.getByRole('textbox').and(page.locator(':focus')).waitFor();
  await page.goBack();
  await page.keyboard.type('a double v');
  await follow(page, "you're ready");

  await button(mark(page, 'Please wait on this screen'), 'Got it').tap();
  await follow(page, 'other things while you wait');
  await button(page, 'View later').tap();
  await follow(page, 'Illustrations in progress');
  await service.control('time', { advanceSeconds: 600 });
  await page.getByRole('article').first().getByRole('button').first().tap();
  await route(page, 'PreviewPictureRoute').getByText('Dress').waitFor();
  expect(await service.requests('/picture/create/')).toMatchObject([
    {
      body: {
        avatar: '1',
        json: '{"81":{"answer":[3]},"82":{"answer":[3]},"83":{"answer":["a double v"]}}',
      },
    },
  ]);
  await button(shown(page), 'Back').tap();
  await tab(page, 'Create').tap();
  await follow(page, 'earn you XP');
  expect(await mark(page, 'free input next time').count()).toBe(0);
  await button(page, 'Skip').tap();
  await mark(page, 'free input next time').waitFor();
});

test('a tutorial that is skipped, or has no character to point at, locks nothing', async () => {
  const { page } = await openAsNewcomer('new@example.com');
  await follow(page, "First, let's create");
  await button(mark(page, 'Botanical Art'), 'Skip').tap();
  await button(shown(page), 'Create').last().tap();
  const cards = route(page, 'ThemeGenerateRoute');
  await cards.getByRole('tab', { name: 'Background' }).tap();
  await button(cards, 'Background 2').tap();
  await page.goBack();
  await cards.waitFor({ state: 'detached' });
  await page.goBack();
  await mark(page, 'earn you XP').waitFor();
});

test('every kind of card is answered, and answered alike when the picture is made again', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  const seasons = card(page, 'A Girl of the Four Seasons');
  await seasons.waitFor();
  await expectAccessible(page);
  await service.control('fail', { path: '/theme/get/', status: 500 });
  await button(seasons, 'Create').tap();
  await route(page, 'ErrorRoute').waitFor();
  await page.goBack();
  const cards = route(page, 'ThemeGenerateRoute');
  await button(cards, 'Reload').tap();

  const turnTo = (name: string) => cards.getByRole('tab', { name }).tap();
  await button(cards, 'Random Character: Female').tap();
  await turnTo('Season');
  await button(cards, 'Winter').tap();
  await turnTo('Accessory');
  await cards.getByRole('textbox', { name: 'Others' }).fill('帽子');
  await expectAccessible(page);
  await turnTo('Sky');
  await button(cards, 'Sky 4').tap();
  await turnTo('Others');
  await cards.getByRole('textbox', { name: 'Almost done' }).fill('lantern');
  await button(cards, /^Create with/).tap();
  await page.getByRole('status', { name: 'Creating' }).waitFor();
  await service.control('time', { advanceSeconds: 60 });

  await page.reload();
  await tab(page, 'History').tap();
  await button(page.getByRole('article').first(), 'Use these settings').tap();
  await button(cards, /^Create with/).tap();
  await page.getByRole('status', { name: 'Creating' }).waitFor();
  const answers = (other: string) =>
    `{"11":{"answer":[3]},"12":{"answer":[0]},"13":{"answer":["${other}"]},"14":{"answer":[3]},"15":{"answer":["lantern"]}}`;
  const sent = { theme_id: '1', json: answers('hat'), raw_json: answers('帽子') };
  expect(await service.requests('/picture/create/')).toMatchObject([
    { status: 200, body: { ...sent, avatar: '-1' } },
    { status: 200, body: { ...sent, avatar: '1' } },
  ]);
});

test('a theme is found, saved, and reached from its author, a post and the empty history', async () => {
  const { page, service } = await openClient({ signedInAs: 'new@example.com' });
  await page.getByRole('tab', { name: 'Saved' }).tap();
  await page.getByText('Save your favorite themes!').waitFor();
  await service.control('fail', { path: '/theme/search/', status: 500 });
  await page.getByRole('textbox', { name: 'Search' }).fill('seasons');
  await page.keyboard.press('Enter');
  const search = route(page, 'ThemeSearchRoute');
  await search.getByText('A network error').waitFor();
  await search.getByRole('textbox').press('Enter');
  await button(search, 'A Girl of the Four Seasons').tap();

  const detail = route(page, 'ThemeDetailRoute');
  await button(detail, 'Save').tap();
  await expectAccessible(page);
  await button(detail, 'Velmora Staff').tap();
  await shown(page).getByRole('tab', { name: 'Theme' }).tap();
  await shown(page).getByRole('article').first().waitFor();
  await page.goBack();
  await button(detail, 'Back').tap();
  await search.getByRole('button', { name: 'Save', pressed: true }).waitFor();
  await button(search, 'Back').tap();
  await card(
    route(page, 'GenerateRoute').getByRole('tabpanel', { name: 'Saved' }),
    'Four Seasons',
  ).waitFor();

  await tab(page, 'My Page').tap();
  await chooseFromMenu(page, 'History');
  await page.getByText('You have no creation history.').waitFor();
  await page.goBack();
  await button(page, 'From History').tap();
  await button(route(page, 'PostFromHistoryRoute'), 'Botanical Art').waitFor();

  await openFragment(page, `#link=${encodeURIComponent('tarnvik://p/from-theme/')}`);
  await button(route(page, 'PostRoute'), 'Create').tap();
  await route(page, 'ThemeGenerateRoute').getByRole('tab', { name: 'Season' }).waitFor();
});
