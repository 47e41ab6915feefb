/*
 * Exercises the screen of a single post: the gestures on it, what it reveals to a viewer, its
 * scrolling, what an author or staff can do with it, and what happens when it fails to load.
 * Gestures are strokes between page coordinates, so the first test waits with `atRest` until a
 * post stands still before it goes on. `service.control` makes single requests fail or take
 * longer, and the recorded requests show what a tap has really sent.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { drag, fingerOn, mouseOn } from './support/pointers';
import {
  button,
  expectAccessible,
  inReach,
  openFragment,
  openPost,
  route,
  tab,
} from './support/screen';

const openClient = useClients();

/**
 * Finds a tile by its index in the list, which doesn't depend on how many items are rendered
 * before it.
 */
const feedTile = (page: Page, index: number) =>
  page.getByRole('tabpanel', { name: 'For You' }).locator(`li[data-index="${index}"]`);
const picture = (page: Page) => button(route(page, 'PostRoute'), 'Illustration');
const text = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).and(inReach(page));

/** Waits until the post has finished moving and can be touched. */
const atRest = (page: Page) =>
  page.waitForFunction(() => {
    // Asks what a touch at this point would hit, so a picture covered by something else doesn't
    // count. The picture must also fill the width of 390 from the left edge, and nothing around it
    // may be marked as lifted.
    const touched = document.elementFromPoint(195, 200)?.closest('[aria-label=Illustration]');
    const place = touched?.getBoundingClientRect();
    return place?.left === 0 && place.width === 390 && !touched?.closest('[data-lifted]');
  });

/**
 * Expects an open post. It doesn't wait for the menu to close or for the effect of the entry,
 * which is left to the caller.
 */
async function choose(page: Page, entry: string) {
  await button(route(page, 'PostRoute'), 'Actions').first().tap();
  await button(page.getByRole('dialog'), entry).tap();
}

// Both kinds of pointer run through the same steps. The name serves the title only, and
// `pointerOn` is compared further down where a finger and a mouse differ.
test.each([
  ['finger', fingerOn],
  ['mouse', mouseOn],
])('each gesture of a %s does its own thing on a post, and no other', async (_, pointerOn) => {
  const { page, service } = await openClient({ signedInAs: 'new@example.com' });
  const pointer = await pointerOn(page);
  const screen = route(page, 'PostRoute');
  await tab(page, 'Gallery').tap();
  const tile = (index: number) => feedTile(page, index);
  const tagOf = (index: number) => tile(index).locator('[data-hero]').getAttribute('data-hero');
  // A tile and the picture of the opened post carry the same tag, so the tags read here tell later
  // which post is shown.
  const [first, second, third] = [await tagOf(0), await tagOf(1), await tagOf(2)];
  const open = async () => {
    await tile(0).getByRole('button').first().tap();
    await atRest(page);
  };
  // Waits for the right post and then for its rest, or the next stroke would begin while the page
  // is still moving.
  const expectShown = async (tag: string | null) => {
    await expect.poll(() => picture(page).getAttribute('data-hero')).toBe(tag);
    await atRest(page);
  };
  // Several posts are built at once, so the post is chosen by its tag before its scrolling
  // ancestor is looked up.
  const isScrolled = (tag: string | null) =>
    screen
      .locator(`[data-hero="${tag}"]`)
      .evaluate((it) => it.closest('[tabindex="0"]')!.scrollTop > 0);

  await open();
  await expectAccessible(page);
  // There is nothing before the first post. A thumb's arc turns the page and scrolls nothing.
  await drag(pointer, [60, 300], [340, 300]);
  await expectShown(first);
  // The stroke begins with 40 pixels to the left and 5 up, and ends 280 to the left and 150 up.
  // The sideways beginning decides.
  await drag(pointer, [340, 300], [300, 295], [60, 150]);
  await expectShown(second);
  expect(await isScrolled(first)).toBe(false);
  await page.keyboard.press('ArrowRight');
  await expectShown(third);
  const built = screen.locator('[aria-label=Illustration]');
  // On the third post, the second one comes first among three, so the first post is no longer
  // built and one neighbour stands on each side.
  await expect.poll(() => built.first().getAttribute('data-hero')).toBe(second);
  expect(await built.count()).toBe(3);

  // The post stays after a drag down and back, and after 30 pixels from the edge.
  await drag(pointer, [200, 250], [230, 450], [200, 260]);
  await expectShown(third);
  await drag(pointer, [10, 300], [40, 300]);
  await expectShown(third);

  // A double tap likes the post and opens nothing. A single one enlarges it, even if the finger
  // drifts.
  await pointer.tapTwice([200, 250]);
  await screen.getByRole('button', { name: /^Likes/, pressed: true }).waitFor();
  await pointer.tapDrifting([200, 250], [205, 253]);
  await page.getByRole('dialog', { name: 'Illustration' }).waitFor();
  expect(await page.getByRole('dialog').count()).toBe(1);
  // Two taps must send one like, and not a like that is taken back at once. The single tap after
  // them must send none.
  expect(await service.requests('/favorite/')).toHaveLength(1);
  await page.goBack();
  await atRest(page);

  // An upward stroke is no tap; with a finger it scrolls.
  await drag(pointer, [200, 330], [195, 180], [195, 181]);
  // Only a finger scrolls by dragging. For a mouse, the check after this block shows that the
  // stroke moved nothing.
  if (pointerOn === fingerOn) {
    await expect.poll(() => isScrolled(third)).toBe(true);
    // Scrolled content first goes back to its top.
    await drag(pointer, [200, 200], [200, 700]);
  }
  await expect.poll(() => isScrolled(third)).toBe(false);
  // The long drag down was spent on scrolling back, so it must not have closed the post.
  await expectShown(third);

  // 41 - 10 = 31 pixels from the edge go back, where the 30 above were not enough.
  await drag(pointer, [10, 300], [41, 300]);
  await screen.waitFor({ state: 'detached' });
  // The like given on the post must also show on its tile in the feed, which has index 2 as the
  // third post.
  await tile(2)
    .getByRole('button', { name: /^Likes/, pressed: true })
    .waitFor();
  await open();

  // A drag down closes the post, and its picture flies back into the feed.
  const flown = await screen.evaluateHandle(({ parentElement }) => {
    const names: string[] = [];
    new MutationObserver((changes) => {
      names.push(...changes.flatMap(({ addedNodes }) => [...addedNodes].map((it) => it.nodeName)));
    }).observe(parentElement!, { childList: true });
    return names;
  });
  await drag(pointer, [200, 250], [240, 550]);
  await screen.waitFor({ state: 'detached' });
  expect(await flown.jsonValue()).toContain('IMG');
  expect(await page.getByRole('dialog').count()).toBe(0);
});

test('a post tells of its making and its characters as much as the viewer may know', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const generate = button(page, 'Create with this prompt');
  const prompt = page.getByRole('definition').and(inReach(page)).first();

  // Both posts are by others and keep their prompt to themselves, so there is nothing to create
  // from either.
  for (const forOthers of ['tea-and-dragons-4', 'budi-senja-6']) {
    await openPost(page, forOthers);
    expect([await prompt.textContent(), await generate.count()]).toEqual(['Private', 0]);
  }

  await openPost(page, 'many-characters');
  await button(page, 'Appears in This Illustration').tap();
  const characters = page.getByRole('dialog');
  await characters.getByRole('button', { name: 'Already Deleted', disabled: true }).waitFor();
  await expectAccessible(page);
  await page.goBack();

  await openPost(page, 'budi-senja-2');
  await text(page, 'Only followers can view').waitFor();
  await button(page, 'Follow').last().tap();
  await button(page, 'Following').waitFor({ state: 'attached' });
  await expect.poll(() => service.requests('/follow/')).toHaveLength(1);
  // The button appears once the prompt may be seen. Reading the prompt earlier could yield the
  // text shown to non-followers.
  await generate.waitFor();
  const words = await prompt.textContent();
  // Keeps hold of the clipboard object, because `navigator.clipboard` no longer exists after
  // `remove`.
  const clipboard = await page.evaluateHandle(() => navigator.clipboard);
  const refuse = () => {
    // Covers the method on this one object only. The prototype's `writeText` keeps working and is
    // what the test itself uses below.
    navigator.clipboard.writeText = () => Promise.reject(new DOMException('', 'NotAllowedError'));
  };
  const remove = () => {
    // The property is defined on the prototype, so deleting it from `navigator` would have no
    // effect.
    Reflect.deleteProperty(Navigator.prototype, 'clipboard');
  };
  // As in Android's web views, then as without HTTPS.
  for (const change of [() => {}, refuse, remove]) {
    // Overwrites the prompt copied in the round before, which would otherwise pass for a new copy.
    await clipboard.evaluate((it) => Clipboard.prototype.writeText.call(it, 'older'));
    await page.evaluate(change);
    // Holding for 700 milliseconds makes this a long press, which is what copies the prompt.
    await prompt.click({ delay: 700 });
    await page.getByText('Copied to clipboard!!').waitFor();
    expect(await clipboard.evaluate((it) => it.readText())).toBe(words);
    // The message must disappear, or the next round would take it for its own.
    await page.getByText('Copied to clipboard!!').waitFor({ state: 'detached' });
  }
  await generate.tap();
  await page.getByRole('tab', { name: 'Prompt' }).tap();
  const field = route(page, 'T2iGenerateRoute').getByRole('textbox').first();
  await expect.poll(() => field.inputValue()).toBe(words);
});

test('the page stays where it was scrolled to when the related posts arrive', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  const path = '/v2/picture/budi-senja-2/similar/';
  // The delay leaves time to read the scroll position before the related posts arrive.
  await service.control('delay', { path, milliseconds: 1000 });
  await openPost(page, 'budi-senja-2');
  const post = route(page, 'PostRoute');
  const scrolled = () => post.evaluate((it) => it.querySelector('[tabindex="0"]')!.scrollTop);
  // They are requested when the end of the page comes into view.
  await post.getByRole('heading', { name: 'relative posts' }).scrollIntoViewIfNeeded();
  await post.locator('[aria-busy=true]').evaluate((it) => it.scrollIntoView());
  const before = await scrolled();
  // Shows that the page has really been scrolled. At the top, 0 would equal 0 and the comparison
  // below would say nothing.
  expect(before).toBeGreaterThan(500);
  await post.locator('li[data-index="0"]').waitFor();
  expect(await scrolled()).toBe(before);
});

test('an author replaces a pin and deletes a post; what fails changes nothing', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  const sent = async (path: string) => (await service.requests(path)).map(({ body }) => body);
  await tab(page, 'My Page').tap();
  const tiles = route(page, 'NewMyUserRouteRoute').locator('[data-hero]');
  // The tag consists of the place and the post, so it means the tile on the own page and not the
  // same post elsewhere.
  const tile = page.locator('[data-hero="Place.myPage-hana-morning"]');

  await tile.locator('xpath=../../button').click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Pin to profile' }).tap();
  // Replacing a pin takes a request to lift the old one and one to register the new one. Here the
  // lifting fails once.
  await service.control('fail', { path: '/v2/picture/pin/lift/', status: 500, times: 1 });
  await button(page, 'Yes').tap();
  await page.getByText('Failed to connect.').waitFor();
  expect(await sent('/v2/picture/pin/register/')).toHaveLength(1);
  // What was confirmed can't be taken back: neither Back nor a tap outside closes the dialog.
  await service.control('delay', { path: '/v2/picture/pin/register/', milliseconds: 1000 });
  await button(page, 'Yes').tap();
  await page.goBack();
  await page.touchscreen.tap(195, 60);
  expect(await page.getByRole('dialog').count()).toBe(1);
  await page.getByText('The post has been pinned').waitFor();
  // What is lifted is the post that was pinned before, not the one being pinned.
  expect((await sent('/v2/picture/pin/lift/')).at(-1)).toEqual({ picture_id: 'hana-first' });
  expect(await tiles.first().getAttribute('data-hero')).toBe('Place.myPage-hana-morning');

  await tile.locator('xpath=../../button').tap();
  await choose(page, 'Unpin from profile');
  // Three requests by now: the failed one, the one of the replacement, and this unpinning.
  await expect.poll(() => sent('/v2/picture/pin/lift/')).toHaveLength(3);
  // Nine failures also cover repeated requests. What is left of them is removed below, once the
  // message has been seen.
  await service.control('fail', { path: '/picture/delete/', status: 0, times: 9 });
  await choose(page, 'Delete');
  await page.getByText('Do you want to delete this post?').waitFor();
  await button(page, 'Delete').tap();
  const failure = page.getByText('An error has occurred.');
  await failure.waitFor();
  await service.control('fail', undefined, 'DELETE');
  // The same message is awaited again after the next tap, so the old one has to be gone first.
  await failure.waitFor({ state: 'detached' });
  // The service demands a new log-in first.
  await service.control('fail', { path: '/picture/delete/', status: 401, times: 1 });
  // A 200 with a body of its own: `fail` can replace an answer as well as make a request fail.
  const needsLogout = { path: '/checklogout/', status: 200, body: { need_logout: true }, times: 1 };
  await service.control('fail', needsLogout);
  await button(page, 'Delete').tap();
  await failure.waitFor();
  // Both prepared answers were meant for one request each, so this attempt reaches the service and
  // deletes the post.
  await button(page, 'Delete').tap();
  await route(page, 'PostRoute').waitFor({ state: 'detached' });
  expect(await tile.count()).toBe(0);

  await openFragment(page, `#link=${encodeURIComponent('tarnvik://p/hana-removed/')}`);
  await button(page, 'Delete this post').waitFor();
  expect(await picture(page).count()).toBe(0);
  await expectAccessible(page);
});

test('a post that does not load can be asked for again, and a ban takes two taps', async () => {
  const { page, service } = await openClient({ signedInAs: 'staff@example.com' });
  await tab(page, 'Gallery').tap();
  const first = feedTile(page, 0);
  const tile = first.getByRole('button').first();
  const heroTag = await first.locator('[data-hero]').getAttribute('data-hero');
  // Which post comes first isn't fixed in the test, so its path is built from the tag:
  // `Place.recommendedTimeline-x` becomes `/v3/picture/pictures/x`.
  const path = `/v3/picture/pictures/${heroTag?.replace('Place.recommendedTimeline-', '')}`;
  const fail = (status: number) => service.control('fail', { path, status, times: 1 });

  // A 404 counts as a post that is gone and is left with 'Back'. The 500 further down offers
  // 'Reload', which succeeds because the failure lasts for one request.
  await fail(404);
  await tile.tap();
  await text(page, 'The post has been deleted or does not exist.').waitFor();
  await button(page, 'Back').tap();
  await route(page, 'PostRoute').waitFor({ state: 'detached' });
  await fail(500);
  await tile.tap();
  await button(route(page, 'PostRoute'), 'Reload').tap();

  const ban = 'シャドウバン(ダブルタップ)';
  const banTwice = async () => {
    await button(route(page, 'PostRoute'), 'Actions').first().tap();
    await button(page, ban).dblclick();
  };
  // A single tap closes the menu and must do nothing else.
  await choose(page, ban);
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await service.control('fail', { path: '/admin/shadowban/', status: 500, times: 1 });
  await banTwice();
  await page.getByText('An error has occurred.').waitFor();
  await banTwice();
  await page.getByText('シャドウバンしました: ').waitFor();
  // The array must have exactly two entries, both from `banTwice`. A request sent by the single
  // tap would make three.
  expect(await service.requests('/admin/shadowban/')).toMatchObject([
    { status: 500 },
    { status: 200 },
  ]);
});
