import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { button, expectAccessible, route, tab } from './support/screen';

const openClient = useClients();

async function searchIn(screen: Locator, words: string): Promise<void> {
  await screen.getByRole('textbox', { name: 'Search' }).fill(words);
  await screen.getByRole('textbox', { name: 'Search' }).press('Enter');
}

test('somebody finds people, tags and pictures, and looks at the ranking', async () => {
  const { page, service } = await openClient({
    signedInAs: 'member@example.com',
    prepare: (service) => service.control('config', { is_whale_league_available: false }),
  });
  const start = route(page, 'SearchTopRoute');
  const results = route(page, 'SearchResultRoute');
  const openSearch = async () => {
    await tab(page, 'Gallery').tap();
    await button(route(page, 'HomeRoute'), 'Search').tap();
  };
  await service.control('fail', { path: '/search/hashtags/trend/', status: 500 });
  await openSearch();
  await button(start, 'Reload').tap();
  await button(start, /^#sky/).waitFor();
  await expectAccessible(page);

  await searchIn(start, ' yume ');
  await button(results, 'View More').tap();
  const aoi = (screen: Locator) => screen.getByRole('listitem').filter({ hasText: '@yume_aoi' });
  // A quick tap at the same place as the one before would count as a double tap, which follows nobody.
  await button(aoi(route(page, 'SearchResultUserListRoute')), 'Follow').press('Enter');
  await button(aoi(route(page, 'SearchResultUserListRoute')), 'Following').waitFor();
  await page.goBack();
  await button(results, 'Following').waitFor();

  await searchIn(results, 'no such&thing');
  await results.getByText('No results found').waitFor();
  await service.control('fail', { path: '/search/pictures/', status: 500 });
  await searchIn(results, 'night');
  await route(page, 'ErrorRoute').getByText(/47/).waitFor();
  await page.goBack();
  await searchIn(results, 'night');
  await results
    .getByRole('region', { name: 'Illustration' })
    .getByRole('listitem')
    .first()
    .waitFor();
  await expectAccessible(page);
  await button(results, /^#night/)
    .first()
    .tap();
  await route(page, 'HashtagDetailsRoute').getByRole('heading', { name: '#night' }).waitFor();

  await page.reload();
  await openSearch();
  const history = start.getByRole('region', { name: 'Search History' });
  await history.waitFor();
  expect(await history.getByRole('button').allInnerTexts()).toEqual([
    'Delete',
    'night',
    'no such&thing',
    'yume',
  ]);
  await button(history, 'Delete').tap();
  await history.waitFor({ state: 'detached' });

  await button(start, /Octopus League/).tap();
  const ranking = route(page, 'RankingRoute');
  await ranking.getByRole('tab', { name: 'Octopus League', selected: true }).waitFor();
  await ranking.getByRole('tab', { name: 'Penguin League' }).tap();
  await ranking
    .getByRole('tabpanel', { name: 'Penguin League' })
    .getByRole('listitem')
    .first()
    .waitFor();
  await expectAccessible(page);
  await button(ranking, 'Help').tap();
  const leagues = route(page, 'LeagueHelpRoute').getByRole('listitem');
  expect(await leagues.first().innerText()).toContain('Shark League');
});
