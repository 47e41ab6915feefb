/*
 * Plays a contest from several sides: a picture is entered while it is published, a second account
 * votes for it, an entered post is edited, and a past contest is looked at. In the first test both
 * clients share one service, so that the entry of one reaches the other. Answers are rewritten,
 * delayed or made to fail on purpose, and the recorded requests show whether votes and entries
 * were sent as often as they should be.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { postFromFloatingWindow } from './support/pictures';
import { button, expectAccessible, route, tab } from './support/screen';

const openClient = useClients();

/**
 * Starts from any view that has the `My Page` tab. The locator is handed out once the points are
 * shown, so callers can act on a loaded contest.
 */
async function openContest(page: Page): Promise<Locator> {
  await tab(page, 'My Page').tap();
  await button(page, /^Happy Halloween/).tap();
  const contest = route(page, 'HalloweenRoute');
  await contest.getByText('Your total candy points').waitFor();
  return contest;
}

test('one account enters a picture while publishing, and another votes for it', async () => {
  const { page, service } = await openClient({ signedInAs: 'sora@example.com' });
  // The floating window closes after the posting, before the entry is answered.
  await postFromFloatingWindow(page, service, 'witch, moon');
  await page.getByLabel('Description').fill('Boo');
  await page.getByLabel('Enter Happy Halloween').check();
  await button(route(page, 'PostSettingsRoute').locator('header'), 'Post').tap();
  await page.getByText('Entry successful.').waitFor();

  const { page: voter, context: device } = await openClient({
    signedInAs: 'member@example.com',
    sharing: service,
  });
  // A ranking has its own points, and the service may omit its contest's name.
  await voter.route(/entry_point/, async (request) => {
    const { results } = await (await request.fetch()).json();
    const entries = results.map((entry: object) => ({ ...entry, contest_id: null, point: 2 }));
    await request.fulfill({ json: { results: entries } });
  });
  const banner = /halloween_2024\/banner/;
  await voter.route(banner, (request) => request.abort());
  // Waiting starts before the tap that causes the request, or the failure could be over before
  // anyone listens.
  const missed = voter.waitForEvent('requestfailed', (request) => banner.test(request.url()));
  await tab(voter, 'My Page').tap();
  await missed;
  await voter.unroute(banner);
  await device.setOffline(true);
  // Coming back online is what makes the client ask for the missed banner again. The route that
  // aborted it has to be gone by then, and the wait has to begin before the connection returns.
  await Promise.all([voter.waitForResponse(banner), device.setOffline(false)]);
  const contest = await openContest(voter);
  await contest.getByRole('tab', { name: 'New' }).tap();
  await expectAccessible(voter);
  const tile = contest.getByRole('listitem').filter({ has: voter.getByLabel(/Boo$/) });
  const viewer = route(voter, 'ContestPostRoute');
  const voteButton = button(viewer, /^Vote candy/);
  const dialog = voter.getByRole('dialog', { name: 'Choose candy to vote' });
  // The entry is first opened and left without a vote, so its points in the ranking must still be
  // 2.
  await button(tile, /Boo$/).tap();
  await voteButton.tap();
  await button(dialog, 'Close').tap();
  await button(viewer, 'Back').tap();
  await viewer.waitFor({ state: 'detached' });
  await tile.getByText('2pt', { exact: true }).waitFor();

  await button(tile, /Boo$/).tap();
  await voteButton.tap();
  const candy = (worth: string) => dialog.getByRole('listitem').filter({ hasText: worth });
  expect(await button(candy('10pt'), 'Vote').isDisabled()).toBe(true);
  await expectAccessible(voter);
  // Half a second without an answer lets the second click of the double click arrive while the
  // first vote is still under way. A single recorded request then shows that it was ignored.
  await service.control('delay', { path: '/contest/user-vote-items/vote/', milliseconds: 500 });
  await button(candy('5pt'), 'Vote').dblclick();
  await candy('5pt').getByText('Number of holdings: 0').waitFor();
  expect(await service.requests('/contest/user-vote-items/vote/')).toHaveLength(1);
  await button(dialog, 'Close').tap();
  await viewer.getByText('5pt', { exact: true }).waitFor();
  expect(await voteButton.isDisabled()).toBe(true);

  await button(viewer, 'Back').tap();
  // Rankings are still rewritten to 2 points here, so the 5 can't come from one of those answers.
  await tile.getByText('5pt', { exact: true }).waitFor();
  await contest.getByRole('tab', { name: 'User' }).tap();
  // The name and the total may stand together with or without white space; `$` keeps a longer
  // number such as 50 from matching.
  await button(contest, /sora_no_iro\s*5$/).waitFor();
});

test('saving a post sends the contest only what has changed, and only once it is saved', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'My Page').tap();
  await button(page, /A quiet town/).tap();
  const post = route(page, 'PostRoute');
  const box = page.getByLabel('Enter Happy Halloween');
  // Needs a post that is entered at that moment, and checks this twice: by the entry's button on
  // the post and by the ticked box in its settings. The second call thus also shows that saving
  // without a change kept the entry.
  const edit = async () => {
    await button(post, /^Entry for/).waitFor();
    await button(post, 'Actions').first().tap();
    await button(page.getByRole('dialog'), 'Post Settings').tap();
    expect(await box.isChecked()).toBe(true);
  };
  await edit();
  await button(page, 'Save').tap();
  await box.waitFor({ state: 'detached' });

  await edit();
  await box.uncheck();
  await page.getByLabel('Description').fill('A quiet town');
  // The failure is used up by the first Save; the second one goes through.
  await service.control('fail', { path: '/picture/update/*', status: 500 });
  await button(page, 'Save').tap();
  await page.getByText('An error has occurred').waitFor();
  await button(page, 'Save').tap();
  await page.getByText('エントリーを解除しました').waitFor();
  await box.waitFor({ state: 'detached' });
  await button(post, /^Entry for/).waitFor({ state: 'detached' });
  expect(await service.requests('/contest/entries/')).toEqual([]);
  // Save was tapped twice after the box was cleared, yet there is one request for the entry. The
  // failed save of the post therefore didn't touch the contest.
  expect(await service.requests('/contest/entries/hana-harbour/')).toHaveLength(1);
});

test('a past contest has its own two rankings, no votes, and emblems', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'My Page').tap();
  await button(page, 'Emblem').tap();
  await page.getByText('User Division 1st').waitFor();
  await expectAccessible(page);
  await page.goBack();

  await button(page, /Hello, everybody/).tap();
  await button(route(page, 'PostRoute'), /^Entry for/).tap();
  const contest = route(page, 'HalloweenRoute');
  // Hits the first loading of the rules, so that Reload has something to recover from.
  await service.control('fail', { path: '/contest/user-vote-items/', status: 500 });
  await button(contest, 'See rules').tap();
  await page.getByText('An error has occurred').waitFor();
  await button(page, 'Reload').tap();
  await page.getByRole('row', { name: '🌈 10' }).waitFor();
  await expectAccessible(page);
  await page.goBack();
  await button(contest, /^Drift/).tap();
  // `allTextContents` doesn't wait, but the tap on a ranked picture just before has already waited
  // for the contest to load. The `New` tab that the running contest offers must be missing.
  expect(await contest.locator('[role=tab]').allTextContents()).toEqual(['Total', 'User']);

  const viewer = route(page, 'ContestPostRoute');
  await button(viewer, 'Emblem').tap();
  await page.getByText('Illustration Division 112th').waitFor();
  expect(await viewer.getByText('Vote candy').count()).toBe(0);
});
