/*
 * Tests shared collections: how people are invited, join, add posts, change roles and leave, and
 * what each of them is offered. Collections are mostly opened through app links packed into the
 * fragment of the address, which fragmentOf builds. The first test runs two clients against one
 * service, so each step of one person depends on what the other has just done. The small helpers
 * at the end name the screens and dialogs that the tests keep returning to.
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
  route,
  tab,
} from './support/screen';

const openClient = useClients();

test('two people keep a collection that began with a post', async () => {
  const { page, context, service } = await openClient({ signedInAs: 'member@example.com' });
  await openLink(page, 'p/most-liked');
  await button(page, 'Add This Post to Collection').tap();
  const sheet = page.getByRole('dialog', { name: 'Collection to be added' });
  // A collection in the list shows that the sheet has loaded before its accessibility is checked.
  await button(sheet, /Quiet Skies/).waitFor();
  await expectAccessible(page);

  // The form covers the sheet, which is there again afterwards.
  await button(sheet, 'Create New Collection').tap();
  await page.getByRole('textbox', { name: 'Collection Title' }).fill('Dawn');
  await button(page, 'Invite Co-Collector').tap();
  await page.getByRole('textbox', { name: 'Search for Co-Collector' }).fill('sora_no');
  await button(page, 'Invite').tap();
  await button(invitations(page), 'Invited').waitFor();
  await expectAccessible(page);
  await button(invitations(page), 'Close').tap();
  await button(page, 'Save').tap();
  // Saving the new collection also puts the post into it, without a further tap on its row.
  await button(sheet, /Dawn.*Already added/).waitFor();
  await button(sheet, 'Close').tap();
  await sheet.waitFor({ state: 'detached' });
  await page.goBack();

  await tab(page, 'My Page').tap();
  await page.getByRole('tab', { name: 'Collection' }).tap();
  await button(page, 'Dawn').tap();
  await button(details(page), 'Invite Co-Collector').tap();
  const form = route(page, 'EditPostCollectionRoute');
  await row(form, '@sora_no_iro').getByText('Invited').waitFor();
  await button(form, 'Invite Co-Collector').tap();
  // The wait for the new page has to begin before the tap; the other way round, the event could
  // pass unnoticed.
  const [composer] = await Promise.all([
    context.waitForEvent('page'),
    button(invitations(page), 'X').tap(),
  ]);
  // The new page may not have its final address yet when it is announced.
  await composer.waitForURL(/message=/);
  const message = new URL(composer.url()).searchParams.get('message') ?? '';
  expect(message).toContain('collection "Dawn"!');
  await composer.close();
  await button(invitations(page), 'Close').tap();
  await button(form, 'Back').tap();

  // Sharing the service gives the guest a client of their own that works on the same data, so an
  // invitation made by one is there for the other.
  const { page: guest } = await openClient({ sharing: service });
  await guest.goto(`/${fragmentOf(/collection-invitation\/.+/.exec(message)![0])}`);
  // The link is opened before logging in and must still lead to the collection afterwards.
  await logIn(guest, 'sora@example.com');
  await button(details(guest), 'Join').tap();
  await button(details(guest), 'Add Post to Collection').tap();
  await button(route(guest, 'LikedPostsRoute'), /^Hana: A quiet town/).tap();
  await button(route(guest, 'PostRoute'), 'Add Post to Collection').first().tap();
  await route(guest, 'PostRoute').waitFor({ state: 'detached' });
  await guest.goBack();
  // The post the collection began with and the one just added make two; deleting one below brings
  // it back to one.
  await details(guest).getByText('2 Posts').waitFor();

  await button(details(guest), 'Actions').first().tap();
  await button(guest, 'Delete from Collection').tap();
  await button(guest, 'Delete').tap();
  await details(guest).getByText('1 Posts').waitFor();

  await chooseFromMenu(page, 'Manage Collectors');
  const collectors = route(page, 'PostCollectionCollectorListRoute');
  await button(collectors, 'Curator').tap();
  await button(page.getByRole('dialog'), /^Co-Owner/).tap();
  await expectAccessible(page);
  await button(page.getByRole('dialog'), 'Save').tap();
  await button(collectors, 'Co-Owner').waitFor();
  // Back also closes dialogs, as rowsOfMenu relies on, so the dialog must be gone for the next
  // goBack to leave the page of collectors.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.goBack();

  await chooseFromMenu(guest, 'Leave Collection');
  await button(guest, 'Delete').tap();
  await details(guest).waitFor({ state: 'detached' });

  await chooseFromMenu(page, 'Edit Collection');
  await button(form, 'Delete Collection').tap();
  await button(page, 'Delete').tap();
  await details(page).waitFor({ state: 'detached' });
  // Dawn is counted at once, without waiting, so the list must be known to be there first;
  // otherwise an empty page would pass.
  await button(page, 'Quiet Skies').waitFor();
  expect(await button(page, 'Dawn').count()).toBe(0);
});

test('each role is offered what it may do, and nothing else', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  const manage = 'Edit Collection, Manage Collectors, Share, Copy Link';
  const add = 'Add Post to Collection';
  const invite = 'Invite Co-Collector';
  // Each entry holds the collection, the rows of its menu in order, the buttons offered on its
  // page, and the last row of a post's menu. Any button of the three tested below that isn't
  // listed must be absent.
  const roles = [
    ['quiet-skies', manage, [invite, add], 'Delete from Collection'],
    ['moonlight', `${manage}, Leave Collection`, [invite, add], 'Delete from Collection'],
    ['ink-and-paper', 'Share, Copy Link, Leave Collection', [add], 'Delete from Collection'],
    ['night-city', 'Share, Copy Link', [], 'Report'],
    ['deep-woods', 'Share, Copy Link', [], 'Report'],
  ] as const;
  for (const [id, menu, controls, lastOfPostMenu] of roles) {
    await openLink(page, `collection/${id}`);
    expect(await rowsOfMenu(page, 'Menu')).toBe(menu);
    expect(await rowsOfMenu(page, 'Actions')).toBe(`Share, Link, ${lastOfPostMenu}`);
    for (const name of [invite, add, 'Join']) {
      // For "moonlight" the two buttons to invite and add must be visible and Join must not; for
      // "deep-woods", with an empty list, none of the three may be.
      const isOffered = controls.some((control) => control === name);
      expect(await button(details(page), name).isVisible(), `${id}: ${name}`).toBe(isOffered);
    }
    await page.goBack();
    // The next link opens the same kind of page, so the old one has to go before details() can
    // mean the new one.
    await details(page).waitFor({ state: 'detached' });
  }
});

test('invitations change only with what the service has agreed to', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'My Page').tap();
  await chooseFromMenu(page, 'Collection');
  const own = route(page, 'CollectionRoute');
  await button(own, 'Add a Collection').tap();
  await button(page, 'Join Invited Collection').tap();
  await button(row(page, 'first snow'), 'Decline').tap();
  await page.getByText('Invitation denied').waitFor();
  await expectAccessible(page);
  await service.control('delay', { path: '/collection/participate/push/', milliseconds: 500 });
  // The delay keeps the first request pending while the second click lands, which must not join
  // twice.
  await button(row(page, 'Night City'), 'Join').dblclick();
  await button(details(page), 'Add Post to Collection').waitFor();
  await expect.poll(() => overlappingTiles(page)).toBe(0);
  await expectAccessible(page);
  // One request declines "first snow" and one joins "Night City"; a repeated join would make
  // three.
  expect(await service.requests('/collection/participate/push/')).toHaveLength(2);
  await page.goBack();
  await page.getByText('You have not been invited').waitFor();
  await page.goBack();
  await button(own, 'Night City').waitFor();

  await button(own, 'Quiet Skies').tap();
  await chooseFromMenu(page, 'Edit Collection');
  const form = route(page, 'EditPostCollectionRoute');
  await button(form, 'Invite Co-Collector').tap();
  const search = page.getByRole('textbox', { name: 'Search for Co-Collector' });
  // She is on the third page, after a page of people who have declined.
  await search.fill('katya');
  // isDisabled waits until the button exists, so the search has time to reach her. Someone who
  // already takes part can't be invited again.
  expect(await button(invitations(page), 'Participating').isDisabled()).toBe(true);
  await search.fill('yume_aoi');
  await service.control('fail', { path: '/collection/invite/user/', status: 500 });
  await button(invitations(page), 'Invite').tap();
  await page.getByText('An error has occurred').waitFor();
  // After the failure the button must still say Invite, since nothing was agreed; only the second
  // attempt turns it into Invited.
  await button(invitations(page), 'Invite').tap();
  await button(invitations(page), 'Invited').waitFor();
  await button(invitations(page), 'Close').tap();
  await button(row(form, '@budi.senja'), 'Invited').tap();
  await row(form, '@budi.senja').waitFor({ state: 'detached' });
  await button(row(form, '@yume_aoi'), 'Invited').waitFor();
  await expectAccessible(page);
});

/**
 * These constants stand below the tests that use them, which works because test bodies run only
 * after the whole module has been evaluated.
 */
const details = (page: Page) => route(page, 'PostCollectionDetailsRoute');
const invitations = (page: Page) => page.getByRole('dialog', { name: 'Invite Co-Collector' });
/**
 * Encoding keeps the inner link in one piece within the fragment: "p/most-liked" ends up as
 * "p%2Fmost-liked%2F", with the closing slash added here.
 */
const fragmentOf = (path: string) => `#link=${encodeURIComponent(`tarnvik://${path}/`)}`;
const openLink = (page: Page, path: string) => openFragment(page, fragmentOf(path));

/**
 * The text may be any part of the row and its case is ignored, so it has to be distinctive enough
 * to match a single row.
 */
function row(within: Page | Locator, hasText: string): Locator {
  return within.getByRole('listitem').filter({ hasText });
}

/** Opens a menu on the collection's page, reads its rows and closes it. */
async function rowsOfMenu(page: Page, name: string): Promise<string> {
  await button(details(page), name).first().tap();
  const menu = page.getByRole('dialog');
  // allInnerTexts doesn't wait for anything, so a row that every one of these menus has is awaited
  // first.
  await button(menu, 'Share').waitFor();
  const rows = await menu.getByRole('listitem').allInnerTexts();
  await page.goBack();
  // The caller opens another menu right away, and two dialogs at once would make the locator
  // ambiguous.
  await menu.waitFor({ state: 'detached' });
  return rows.join(', ');
}

/**
 * In a short list, no scrolling corrects a misplaced tile. Undefined until the tiles fill the
 * screen.
 */
function overlappingTiles(page: Page): Promise<number | undefined> {
  return details(page)
    .locator('li:not([data-waits])')
    .evaluateAll((tiles) => {
      // Undefined isn't 0, so the caller's poll continues instead of passing on a list that is
      // still filling.
      if (tiles.length < 4) return undefined;
      const boxes = tiles.map((tile) => tile.getBoundingClientRect());
      // Counts tiles that start above the lower edge of an earlier tile in the same column. If one
      // ends at 300, a tile below it starting at 280 counts and one starting at 300 doesn't; a
      // different left edge means another column.
      return boxes.filter((box, index) =>
        boxes.slice(0, index).some((above) => above.left === box.left && above.bottom > box.top),
      ).length;
    });
}
