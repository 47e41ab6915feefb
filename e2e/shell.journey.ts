/*
 * Checks the frame around the pages: how the client is entered, how tabs and Back behave, how
 * missing code or data is asked for again, and what holds the user outside. Links, push messages
 * and shortcuts all arrive as a URL fragment, and one table pairs each fragment with the route it
 * should open. The first test sends those to a running client and to new starts; the last one uses
 * the same table to show that none of them gets past a required update.
 */
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { withoutBonus } from './support/local_service';
import { logIn } from './support/log_in';
import {
  asksAgainForCode,
  closeClient,
  expectAccessible,
  openFragment,
  openPageOf,
  route,
  tab,
} from './support/screen';

const openClient = useClients();

/**
 * The address is encoded so that its own slashes, ? and = can't be taken for parts of the
 * fragment: / becomes %2F and = becomes %3D.
 */
const link = (address: string) => `#link=${encodeURIComponent(address)}`;
const push = (data: object) => `#push=${encodeURIComponent(JSON.stringify(data))}`;
/** The route that each opens, and the button that leaves a page which intercepts Back. */
const waysIn: readonly (readonly [fragment: string, route: string, leave?: string])[] = [
  [link('tarnvik://change_pw/?token=old'), 'ResetPasswordRoute', 'OK'],
  [link('tarnvik://theme/123/'), 'ThemeDetailRoute'],
  [link('tarnvik://p/987/'), 'PostRoute'],
  [link('tarnvik://collection/quiet-skies/'), 'PostCollectionDetailsRoute'],
  [link('tarnvik://settings/'), 'ConnectWithXRoute'],
  [push({ type: 'reply-from-character' }), 'ChatRoomListRoute'],
  [push({ type: 'add-notification-to-user', user_id: 'abc' }), 'UserRouteRoute'],
  [push({ type: 'add-notification-to-user', post_id: 'hana-rain' }), 'PostRoute'],
  [
    push({ type: 'add-notification-to-user', collection_id: 'night-city' }),
    'PostCollectionDetailsRoute',
  ],
  [push({ type: 'add-notification-to-user' }), 'NotificationRoute'],
  ['#quick=view_notification', 'NotificationRoute'],
  ['#quick=create', 'T2iGenerateRoute', 'Back'],
  ['#quick=chat_with_oc', 'ChatRoomRoute'],
];

test('every way into the client lands where it should', async () => {
  const { page } = await openClient({ prepare: withoutBonus });
  // The link comes before anybody has logged in. It must be kept through the login and open its
  // page afterwards.
  await page.goto(`/${link('tarnvik://someone/')}`);
  await logIn(page);
  await route(page, 'UserRouteRoute').waitFor();
  await page.goBack();
  await page.getByRole('navigation').waitFor();

  // These go to a client that is already running. The push messages are left to the steps below
  // and to the loop at the end.
  for (const [fragment, name, leave] of waysIn.filter(
    ([fragment]) => !fragment.startsWith('#push'),
  )) {
    await openFragment(page, fragment);
    await route(page, name).waitFor();
    expect(new URL(page.url()).hash).toBe('');
    if (name === 'ChatRoomRoute') await page.getByRole('button', { name: "Let's go!" }).tap();
    if (leave) await page.getByRole('button', { name: leave, exact: true }).first().tap();
    else await page.goBack();
    // A page that stayed open would satisfy a later wait for the same route, such as the one for
    // NotificationRoute after this loop.
    await route(page, name).waitFor({ state: 'detached' });
  }
  // An id that would shorten the request's path opens nothing; a character's reply opens its tab.
  await openFragment(page, push({ type: 'add-notification-to-user', user_id: '..' }));
  await openFragment(page, '#quick=view_notification');
  await route(page, 'NotificationRoute').waitFor();
  await openFragment(page, push({ type: 'reply-from-character' }));
  await expect.poll(() => tab(page, 'Chat').getAttribute('aria-current')).toBe('page');
  // count() doesn't wait, so this check comes last. The two fragments opened after the one with
  // '..' have given a wrong page time to appear.
  expect(await route(page, 'UserRouteRoute').count()).toBe(0);

  // This time every entry, push messages included, has to open its route from a new start.
  for (const [fragment, name] of waysIn) {
    await closeClient(page);
    await page.goto(`/${fragment}`);
    await route(page, name).waitFor();
  }
});

test('the tabs keep their place, and Back never leaves them', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await expect.poll(() => tab(page, 'Create').getAttribute('aria-current')).toBe('page');
  for (const name of ['Gallery', 'History', 'Chat', 'My Page']) {
    await tab(page, name).tap();
    await expectAccessible(page);
  }
  // Two quick presses reach the client as a single step over two entries.
  await page.evaluate(() => history.go(-2));
  // If the tabs were entries of their own, the step over two would lead from My Page to History,
  // and this one on to Gallery. My Page must still be current instead.
  await page.goBack();
  expect(await tab(page, 'My Page').getAttribute('aria-current')).toBe('page');
});

test('a double tap opens one page, and Back gives the one below as it was left', async () => {
  const { page } = await openClient();
  await page.goto('/');
  await page.getByRole('button', { name: 'Click here to Log In' }).tap();
  const email = page.getByRole('textbox', { name: 'Email' });
  await email.fill('half-typed');
  const link = page.getByRole('button', { name: 'Forgot password?' });
  // The page is still moving in, and ignores taps until it has arrived.
  await link.tap({ trial: true });
  // The taps go to fixed coordinates, because a second link.tap() would wait until the button can
  // be tapped again. With x 20 and width 350, the middle is at 195.
  const { x, y, width, height } = (await link.boundingBox())!;
  const middle = [x + width / 2, y + height / 2] as const;
  await page.touchscreen.tap(...middle);
  await page.touchscreen.tap(...middle);
  await route(page, 'SendPasswordResetEmailRoute').waitFor();
  await page.goBack();
  // One Back has to be enough. Had the double tap opened two pages, one of them would still be
  // attached.
  await route(page, 'SendPasswordResetEmailRoute').waitFor({ state: 'detached' });
  expect(await email.inputValue()).toBe('half-typed');
  await page.goBack();
  await page.getByRole('button', { name: 'Click here to Log In' }).waitFor();
});

test('what could not be loaded is asked for again, by a button or by the next visit', async () => {
  const { page, context, service } = await openClient({ signedInAs: 'member@example.com' });
  const themes = '**/assets/lists-*.js';
  await context.route(themes, (script) => script.abort());
  await page.reload();
  const create = route(page, 'GenerateRoute');
  await create.getByText('Failed to load').waitFor();
  // The script has to be available again before the button is tapped, since the button is what
  // asks for it anew.
  await context.unroute(themes);
  await create.getByRole('button', { name: 'Reload' }).last().tap();
  await create.getByRole('article').first().waitFor();

  const collection = link('tarnvik://collection/quiet-skies/');
  const details = route(page, 'PostCollectionDetailsRoute');
  // Nine failures leave some over for requests that are repeated while the page opens. The DELETE
  // below takes back the rest, so that the next visit succeeds without the button.
  await service.control('fail', { path: '/collection/*', status: 500, times: 9 });
  await openFragment(page, collection);
  await details.getByRole('button', { name: 'Reload' }).waitFor();
  await service.control('fail', undefined, 'DELETE');
  await page.goBack();
  await openFragment(page, collection);
  await details.getByText('Quiet Skies').last().waitFor();

  await context.setOffline(true);
  const missed = page.waitForEvent('requestfailed', (request) => /\/ko-/.test(request.url()));
  await page.evaluate(() => {
    Object.defineProperty(navigator, 'languages', { value: ['ko-KR'] });
    dispatchEvent(new Event('languagechange'));
  });
  // Going online before the request has failed could let it succeed, and there would be no missed
  // language to recover.
  await missed;
  await context.setOffline(false);
  // Elsewhere, the next start changes the language.
  if (asksAgainForCode(page)) await page.locator('html:lang(ko)').waitFor();
});

test('a link whose code is missing reloads the client once, and opens when it is there', async () => {
  const { page, context } = await openClient({ signedInAs: 'member@example.com' });
  const code = '**/assets/init_uni_links-*.js';
  const failure = page.getByText('An error has occurred');
  // Counted from here, after the client's own start, so that 1 stands for a single reload caused
  // by the missing script.
  let starts = 0;
  page.on('load', () => {
    starts += 1;
  });
  await context.route(code, (script) => script.abort());
  await openPageOf(page, 'hana');
  await failure.waitFor();
  await openPageOf(page, 'hana');
  await expect.poll(() => starts).toBe(1);
  await failure.waitFor();
  await context.unroute(code);
  await openPageOf(page, 'hana');
  await route(page, 'UserRouteRoute').waitFor();
});

test('a closed service and a required update hold the user', async () => {
  const { page, service } = await openClient({
    prepare: async (service) => {
      await service.control('settings', { maintenance: { textJa: '点検中', textEn: 'Closed' } });
      await service.control('config', { android_required: '99.0.0' });
    },
  });
  // The page's clock must be replaced before the client loads, or its timers would run on real
  // time and fastForward below couldn't reach them.
  await page.clock.install();
  await page.goto('/');
  await page.getByRole('heading', { name: 'Closed' }).waitFor();
  await expectAccessible(page);
  // The new words prove that the button fetched a fresh answer and didn't just draw the old one
  // again.
  await service.control('settings', { maintenance: { textJa: '延長', textEn: 'Until noon' } });
  await page.getByRole('button', { name: 'Reload' }).tap();
  await page.getByRole('heading', { name: 'Until noon' }).waitFor();
  await service.control('settings', { maintenance: false });
  // This passes five minutes, minutes before the colon. No button is tapped this time, so the
  // client has to find out by itself that the service is open again.
  await page.clock.fastForward('05:00');
  await logIn(page);
  const update = page.getByRole('dialog', { name: 'Update' });
  await update.waitFor();
  await expectAccessible(page);
  // Back must not close the dialog, whose OK button is tapped right after this.
  await page.goBack();
  const store = page.waitForEvent('popup');
  await update.getByRole('button', { name: 'OK' }).tap();
  expect((await store).url()).toContain('/store/');
  // The run of login days goes on, and its gifts don't cover the update.
  await expect.poll(() => service.requests('/ticket/dist/')).toMatchObject([{ status: 200 }]);

  // Neither the running client nor a new start lets anybody past it.
  const held = page.locator('[data-route=RouteContainer] + [role=dialog]:not([inert])');
  // held only matches a dialog that directly follows the route container and isn't inert. A page
  // that slipped in between, or something on top that made the dialog inert, would therefore fail
  // the wait.
  for (const [fragment] of waysIn) await openFragment(page, fragment);
  await held.and(update).waitFor();
  // One shortcut and one link stand for the new starts, each of which has to end at the same
  // dialog.
  for (const fragment of ['#quick=create', link('tarnvik://tags/sky/')]) {
    await closeClient(page);
    await page.goto(`/${fragment}`);
    await held.and(update).waitFor();
  }
});
