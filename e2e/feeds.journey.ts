/*
 * Drives the picture feeds, a profile, a hashtag and the liked posts in a browser, while the tests
 * steer the service behind them. Each test opens a client, signs in, and sets failures, delays or
 * data through `service.control` before the tap that is to meet them. It then reads the page, or
 * the requests that the service has recorded. The small helpers at the top build locators, which
 * Playwright resolves anew at each use, so they stay valid while a list replaces its tiles. Much
 * of the checking concerns scrolling: which post stands at the upper edge, before and after
 * something has disturbed the list.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import {
  button,
  chooseFromMenu,
  expectAccessible,
  openFragment,
  openPageOf,
  openPost,
  route,
  shown,
  tab,
} from './support/screen';

const openClient = useClients();

const feed = (page: Page, name: string) => page.getByRole('tabpanel', { name });
/**
 * Matches the end of `data-hero`, so the part before the dash may differ between lists. The inner
 * locator starts from the page because `has` is resolved relative to each list item.
 */
const tileOf = (list: Locator, pictureId: string) =>
  list.getByRole('listitem').filter({ has: list.page().locator(`[data-hero$="-${pictureId}"]`) });
const heartOf = (list: Locator) =>
  tileOf(list, 'most-liked').getByRole('button', { name: 'Likes' });
const areaOf = (list: Locator) => list.locator('[tabindex="0"]').first();
/**
 * The positions of the tiles that are in the DOM right now, in DOM order. A tile without a
 * position counts as 0.
 */
const placesIn = (list: Locator) =>
  list.locator('li').evaluateAll((tiles) => tiles.map(({ ariaPosInSet }) => Number(ariaPosInSet)));
const offsetOf = (list: Locator) => areaOf(list).evaluate((area) => area.scrollTop);

test('a like shows at once and in every feed, is sent once, and goes back when it fails', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'Gallery').tap();
  await page.getByRole('tab', { name: 'Following' }).tap();
  const heart = heartOf(feed(page, 'Following'));
  // Gives the attribute's text, so it is compared with 'true' and 'false' as strings.
  const isLiked = () => heart.getAttribute('aria-pressed');
  await heart.waitFor();
  await expectAccessible(page);

  const refusal = { detail: 'already liked in another account on this device' };
  // Refuses a single like, so that the next one gets through.
  await service.control('fail', { path: '/favorite/', status: 400, body: refusal, times: 1 });
  await heart.tap();
  await page.getByText('You have already liked this illustration').waitFor();
  expect(await isLiked()).toBe('false');

  // The answer stays away for two seconds, so the pressed state read right after the taps can't
  // come from it.
  await service.control('delay', { path: '/favorite/', milliseconds: 2000, times: 1 });
  await heart.dblclick();
  expect(await isLiked()).toBe('true');
  // The member's next like achieves a quest.
  await page.getByRole('dialog').waitFor();
  await page.keyboard.press('Escape');
  // One request was refused above and one belongs to the double tap, whose second half sent
  // nothing.
  expect(await service.requests('/favorite/')).toHaveLength(2);
  await page.getByRole('tab', { name: 'For You' }).tap();
  expect(await heartOf(feed(page, 'For You')).getAttribute('aria-pressed')).toBe('true');
});

test('home pages on, keeps its place under a post, and a second tap on its tab goes to the top', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'Gallery').tap();
  const forYou = feed(page, 'For You');
  await heartOf(forYou).waitFor();
  // Pictures that are out of sight haven't loaded, but show no moving ring.
  await expect.poll(() => page.evaluate(() => document.getAnimations().length)).toBe(0);
  // Each call scrolls 1500 pixels further before it reads the highest position, so polling it is
  // what moves the feed along.
  const lastPlace = async () => {
    await areaOf(forYou).evaluate((area) => area.scrollBy(0, 1500));
    return Math.max(...(await placesIn(forYou)));
  };
  // Set once the first tiles are there, so that a later page of the feed meets the failure.
  await service.control('fail', { path: '/v4/timeline/commontimeline', status: 500, times: 1 });
  const reload = forYou.getByRole('button', { name: 'Reload' }).nth(1);
  // `isVisible` answers at once, with false for a missing button, so the poll goes on scrolling
  // until the button comes into view.
  await expect.poll(() => lastPlace().then(() => reload.isVisible())).toBe(true);
  await reload.tap();
  await expect.poll(lastPlace).toBeGreaterThan(50);
  // More than 50 posts have gone by, yet fewer than 30 tiles exist: those far out of sight must
  // leave the DOM.
  expect(await forYou.locator('li').count()).toBeLessThan(30);
  // Positions must rise strictly from above 0: 3, 4, 7 passes, while 3, 3 or a tile without a
  // position fails.
  const isInOrder = (places: number[]) =>
    places.every((place, at) => place > (places[at - 1] ?? 0));
  await expect.poll(() => placesIn(forYou).then(isInOrder)).toBe(true);

  await forYou.locator('li').nth(4).getByRole('button').first().tap();
  await route(page, 'PostRoute').waitFor();
  await tab(page, 'Gallery').tap();
  await route(page, 'PostRoute').waitFor({ state: 'detached' });
  // Read between the two taps on the tab: the first closes the post and must leave the offset
  // alone, the second goes to the top.
  expect(await offsetOf(forYou)).toBeGreaterThan(3000);
  await tab(page, 'Gallery').tap();
  await expect.poll(() => offsetOf(forYou)).toBe(0);
});

test('a feed keeps its place when the window is turned, and fits a wide one', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'Gallery').tap();
  const forYou = feed(page, 'For You');
  await heartOf(forYou).waitFor();
  await areaOf(forYou).evaluate((area) => area.scrollTo(0, 3000));
  const placesAtTop = () =>
    areaOf(forYou).evaluate((area) => {
      // A tile counts if it crosses the upper edge. With the edge at 100, a tile from 40 to 100 is
      // out and one from 100 to 160 is in. Tiles marked `data-waits` are left out.
      const edge = area.getBoundingClientRect().top;
      return [...area.querySelectorAll('li:not([data-waits])')]
        .filter((tile) => tile.getBoundingClientRect().top <= edge)
        .filter((tile) => tile.getBoundingClientRect().bottom > edge)
        .map(({ ariaPosInSet }) => ariaPosInSet);
    });
  // Two tiles side by side cross the edge at first. One of them is followed, and a wider row may
  // hold more, hence `toContain` below.
  await expect.poll(placesAtTop).toHaveLength(2);
  const [place] = await placesAtTop();
  for (const [width, height] of [
    [844, 390],
    [820, 1180],
    [1180, 820],
  ] as const) {
    await page.setViewportSize({ width, height });
    // Without this wait, the place could be checked against the layout of the previous size.
    await expect.poll(() => forYou.evaluate((list) => list.clientWidth)).toBe(width);
    await expect.poll(placesAtTop, { message: `${width} wide` }).toContain(place);
  }

  const room = await areaOf(forYou).evaluate((area) => area.clientHeight);
  const heights = await forYou
    .locator('li')
    .evaluateAll((tiles) => tiles.map((tile) => tile.clientHeight));
  expect(Math.max(...heights)).toBeLessThan(room);
  const offset = await offsetOf(forYou);
  // The pointer is close to the left edge of a window 1180 wide, and the wheel must move the feed
  // there too.
  await page.mouse.move(10, 400);
  await page.mouse.wheel(0, 200);
  await expect.poll(() => offsetOf(forYou)).toBe(offset + 200);
  await openPost(page, 'most-liked');
  const picture = await shown(page)
    .getByRole('button', { name: 'Illustration', exact: true })
    .boundingBox();
  // 820 is the height of the last window size above, so the whole picture has to fit without
  // scrolling.
  expect(picture!.y + picture!.height).toBeLessThanOrEqual(820);
});

test("a profile's posts keep their place while another tab is shown and the phone is turned", async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await service.control('posts', { add: 1000 });
  await page.setViewportSize({ width: 844, height: 390 });
  await openPageOf(page, 'hana_draws');
  const profile = route(page, 'UserRouteRoute');
  const choose = (name: string) => profile.getByRole('tab', { name }).tap();
  // The panel is also measured while the other tab hides it, and role queries skip hidden elements
  // by default.
  const posts = profile.getByRole('tabpanel', { name: 'Posts', includeHidden: true });
  /** The row at the top of the view, and how many pixels lie between it and the next one. */
  const placeOf = () =>
    posts.evaluate((panel) => {
      // Here the scrolling element is an ancestor of the panel, whereas in the feeds it lies
      // inside.
      const top = panel.closest('[tabindex="0"]')!.getBoundingClientRect().top;
      // `toJSON` is needed because spreading a DOMRect copies none of its values. The rows are
      // sorted by height on screen, as DOM order may differ.
      const rows = [...panel.querySelectorAll('li[aria-posinset]')]
        .map((row) => ({ row: row.ariaPosInSet, ...row.getBoundingClientRect().toJSON() }))
        .sort((a, b) => a.top - b.top);
      // With the view's top at 0 and rows starting at -300, -20 and 260, this picks the second. If
      // no row qualifies, the row is undefined and the comparison fails.
      const at = rows.findLastIndex((row) => row.top <= top);
      return { row: rows[at]?.row, gap: Math.round(rows[at + 1]?.top - rows[at]?.bottom) };
    });
  await posts.locator('li').first().waitFor();
  await posts.evaluate((panel) => panel.closest('[tabindex="0"]')!.scrollTo(0, 1000));
  await expect.poll(placeOf).toEqual({ row: '4', gap: 0 });
  await choose('Theme');
  for (const [width, height] of [
    [700, 1000],
    [390, 844],
  ] as const) {
    await page.setViewportSize({ width, height });
    // An element with `display: none` would measure 0, so the hidden panel has to stay laid out
    // and follow each turn.
    await expect.poll(() => posts.evaluate(({ clientWidth }) => clientWidth)).toBe(width);
  }
  await choose('Posts');
  await expect.poll(placeOf).toEqual({ row: '4', gap: 0 });
});

test('a newcomer finds people to follow, and then their posts', async () => {
  const { page } = await openClient({ signedInAs: 'new@example.com' });
  await tab(page, 'Gallery').tap();
  await page.getByRole('tab', { name: 'Following' }).tap();
  const following = feed(page, 'Following');
  await following.getByText('Start Following').waitFor();
  // Listens before the tap, or a quick answer could be missed.
  const answer = page.waitForResponse((response) => response.request().method() === 'POST');
  // Without `exact`, 'Follow' would match 'Following' as well.
  await following.getByRole('button', { name: 'Follow', exact: true }).first().tap();
  await answer;
  await following.getByRole('button', { name: 'Following', exact: true }).waitFor();
  await page.getByRole('tab', { name: 'For You' }).tap();
  await page.getByRole('tab', { name: 'Following' }).tap();
  await following.locator('[data-hero]').first().waitFor();
});

test("a hashtag's sensitive posts stay veiled under the filter, and joining it leads to a picture", async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await openFragment(page, `#link=${encodeURIComponent('tarnvik://tags/halloween')}`);
  // Waits for a count above zero: '12 people joined' matches, '0 people joined' doesn't.
  await page.getByText(/[1-9]\d* people joined/).waitFor();
  await page.getByRole('tab', { name: 'Recent' }).tap();
  // Asks to lift the first veil in the given place, and expects a refusal that leaves no Hide
  // button behind.
  const isRefusedOn = async (place: Locator) => {
    await button(place, 'Show').first().tap();
    await page.getByText('You need to change the filter settings.').waitFor();
    await page.getByRole('button', { name: 'OK' }).tap();
    expect(await page.getByRole('button', { name: 'Hide', exact: true }).count()).toBe(0);
  };
  await isRefusedOn(feed(page, 'Recent'));
  await expectAccessible(page);

  // The post before the veiled one.
  const post = route(page, 'PostRoute');
  await page.locator('[data-hero$="-halloween-3"]').last().locator('xpath=../../button').tap();
  await button(post, 'Illustration').waitFor();
  await page.keyboard.press('ArrowRight');
  await isRefusedOn(post);
  // The veiled picture must not even be in the DOM beneath its veil.
  expect(await post.locator('[data-hero$="-halloween-4"]').count()).toBe(0);
  await page.goBack();

  await page.getByRole('button', { name: 'Join #halloween' }).tap();
  await page.getByRole('button', { name: 'From Text' }).tap();
  await route(page, 'T2iGenerateRoute').getByRole('button', { name: 'Back' }).tap();
  await page.getByRole('button', { name: 'From Theme' }).waitFor();
});

test('without the filter a veiled post opens once it is shown, and a removed one stays covered', async () => {
  const unfiltered = {
    is_private: false,
    content_filter: 'ALL',
    comment_privacy: 'PUBLIC',
    mention_privacy: 'PUBLIC',
  };
  const posts = [
    { picture_id: 'shadow-banned', name: 'Veiled', s3: [], is_shadowban: true },
    { picture_id: 'nsfw', name: 'Removed', s3: [], is_nsfw: true },
  ];
  const { page } = await openClient({
    signedInAs: 'member@example.com',
    prepare: async (service) => {
      // Despite its name, 'fail' with status 200 serves as a way to replace one answer with a
      // chosen body.
      const answer = (path: string, body: object) =>
        service.control('fail', { path, status: 200, body, times: 1 });
      await answer('/user/privacy/', unfiltered);
      await answer('/v3/picture/pictures/favorite/', { results: posts });
    },
  });
  await tab(page, 'My Page').tap();
  await chooseFromMenu(page, 'Liked Posts');
  const liked = route(page, 'LikedPostsRoute');
  const show = liked.getByRole('button', { name: 'Show', exact: true });
  await liked.getByRole('button', { name: 'Veiled' }).tap();
  // The second Show button belongs to the second post of the list above.
  await show.nth(1).tap();
  await liked.getByRole('button', { name: 'Hide', exact: true }).waitFor();
  expect(await liked.getByText('Sensitive').count()).toBe(1);
  // The earlier tap on the veiled post must not have opened it. Checking after the wait for Hide
  // gives a wrong page time to appear.
  expect(await route(page, 'PostRoute').count()).toBe(0);

  await show.first().tap();
  await liked.getByRole('button', { name: 'Veiled' }).tap();
  await route(page, 'PostRoute').waitFor();
});
