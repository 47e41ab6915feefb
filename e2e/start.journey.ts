/*
 * Exercises the start of the client when something is wrong or unfinished: a failing service,
 * missing files, a lost connection, expired access, moved settings, or work that an earlier start
 * still owes. The tests about failures cause one, check what the screen says, take the cause away
 * and then repeat the start with its button. Routes and listeners have to be in place before the
 * navigation they concern, because a start sends its requests at once. The last test reads the
 * built files and needs no browser page.
 */
import { readFile } from 'node:fs/promises';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { withoutBonus } from './support/local_service';
import { logIn } from './support/log_in';
import {
  asksAgainForCode,
  closeClient,
  expectAccessible,
  openFragment,
  route,
} from './support/screen';

const openClient = useClients();

test.each([
  { what: 'no session', body: undefined, status: undefined, shows: 'Click here to Log In' },
  { what: 'a 500', body: 'Down', status: 500, shows: '(ERR_500000)' },
  { what: 'no connection', body: undefined, status: 0, shows: '(ERR_503000)' },
  { what: 'an answer that makes no sense', body: {}, status: 200, shows: '(ERR_503000)' },
])('the first screen follows the service: $what', async ({ status, body, shows }) => {
  const { page, service } = await openClient({
    prepare: async (service) => {
      // Browsers repeat a request whose connection was cut.
      const failure = { path: '/status/', status, body, times: 9 };
      // The comparison is with undefined because 0 is a case of its own, the cut connection. A
      // plain truth test would skip it.
      if (status !== undefined) await service.control('fail', failure);
    },
  });
  await page.goto('/');
  await page.getByText(shows).waitFor();
  await expectAccessible(page);
  // Without a failure the login screen is already showing, and there is nothing to reload.
  if (status === undefined) return;
  // Some of the nine failures may be left over, and would hit the reload as well.
  await service.control('fail', undefined, 'DELETE');
  await page.getByRole('button', { name: 'Reload' }).tap();
  await page.getByText('Click here to Log In').waitFor();
});

test('a session whose access has run out goes on, and nothing readable keeps its tokens', async () => {
  const { page, service } = await openClient({
    prepare: (service) => service.control('settings', { accessTokenSeconds: 60 }),
  });
  // The body is read as soon as the answer arrives, as it may no longer be available once the page
  // has moved on.
  const issued = page.waitForResponse('/api/token/').then((answer) => answer.json());
  await page.goto('/');
  await logIn(page);
  await page.getByRole('navigation').waitFor();
  const first = await issued;
  await closeClient(page);
  // Access lasts 60 seconds and the service's clock moves on by 3600, so the next start can only
  // go on by renewing it.
  await service.control('time', { advanceSeconds: 3600 });
  const renewed = page.waitForResponse('/api/token/refresh/').then((answer) => answer.json());
  await page.goto('/');
  await page.getByRole('navigation').waitFor();

  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
  const last = await renewed;
  const secrets = ['velmora-demo', first.access, first.refresh, last.access, last.refresh];
  // includes(undefined) would search for the word "undefined" and most likely find nothing.
  // Without this check, a token missing from an answer would pass as well hidden.
  expect(secrets).not.toContain(undefined);
  expect(secrets.filter((secret) => stored.includes(secret))).toEqual([]);
});

test.each([
  { what: 'its settings', file: '/settings.json' },
  { what: 'its screens', file: '/assets/screens-*.js' },
])('a client without $what says what to do', async ({ file }) => {
  const { page } = await openClient();
  await page.route(file, (request) => request.fulfill({ status: 500 }));
  await page.goto('/');
  await page.getByText('A network error has occurred.').waitFor();
  // The route has to go first, or the reload would meet the same failure.
  await page.unroute(file);
  await page.getByRole('button', { name: 'Reload' }).tap();
  await page.getByText('Click here to Log In').waitFor();
});

test.each([
  { what: 'confirmed settings', file: '/settings.json' },
  { what: 'its first script', file: '/assets/index-*.js' },
  { what: 'its session', file: '/api/token/refresh/' },
])('a start that loses the connection before it has $what can be repeated', async ({ file }) => {
  const { page, context } = await openClient({ signedInAs: 'member@example.com' });
  await closeClient(page);
  // The connection is cut at the moment the client asks for this file. What was loaded before
  // stays, and everything after it fails, too.
  await page.route(file, async (request) => {
    await context.setOffline(true);
    await request.abort();
  });
  // Waiting for commit returns once the document arrives. The usual wait for the load event would
  // depend on files that are cut off here.
  await page.goto('/#quick=view_notification', { waitUntil: 'commit' });
  const reload = page.getByRole('button', { name: 'Reload' }).last();
  await reload.waitFor();
  // The listener must be set before the tap, so that it catches the request which the button
  // causes while still offline.
  const [attempt] = await Promise.all([page.waitForEvent('request'), reload.tap()]);
  // failure() is null until the request has failed, hence the poll. Going online earlier could
  // rescue this attempt.
  await expect.poll(() => attempt.failure()).not.toBeNull();
  await page.unroute(file);
  await context.setOffline(false);
  await reload.tap();
  const opened = route(page, 'NotificationRoute');
  if (!asksAgainForCode(page)) {
    // The tabs may have missed their code, too. Their page says so, and its button loads it.
    context.removeAllListeners('weberror');
    const again = route(page, 'RouteContainer').locator('[role=alert] + button');
    // Either the page or the button may come, or both. first() is needed because a locator that
    // matches two elements makes the wait throw.
    await opened.or(again).first().waitFor();
    if (await again.isVisible()) await again.tap();
  }
  await opened.waitFor();
});

test('changed settings count at the very next start, which keeps what it was opened for', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await closeClient(page);
  const sent: string[] = [];
  page.on('request', (request) => sent.push(request.url()));
  // Both names lead to the same local service, so the client works with either, and the address of
  // a request tells which settings it used.
  const movedHost = service.url.replace('localhost', '127.0.0.1');
  const oldHostAnswered = page.waitForResponse('/status/');
  await page.route('/settings.json', async (request) => {
    const settings = await (await request.fetch()).json();
    // The new settings are held back until the old host has answered, so the client has certainly
    // begun with the ones it kept.
    await oldHostAnswered;
    await request.fulfill({ json: { ...settings, apiHost: movedHost } });
  });
  await page.goto('/#quick=view_notification');
  await page.locator('[data-route=NotificationRoute]').waitFor();
  // The whole list is compared: a renewal sent to the old host first, or a second one, would fail
  // the test.
  expect(sent.filter((url) => url.endsWith('/api/token/refresh/'))).toEqual([
    `${movedHost}/api/token/refresh/`,
  ]);
});

test('what a start leaves undone is done by a later one, and only once', async () => {
  const { page, service } = await openClient({ prepare: withoutBonus });
  // A handler that does nothing leaves the request without an answer. It is used once, so the
  // picture loads after a reload.
  await page.route(/\/pictures\/hana-morning/, () => {}, { times: 1 });
  // The first registration gets no answer, the second one fails.
  await page.route('/cloud/push/token', (attempt) => attempt.fulfill({ status: 503 }), {
    times: 1,
  });
  // Playwright asks the newest route first. This one therefore takes the first attempt although it
  // was added last, and the 503 above takes the second.
  await page.route('/cloud/push/token', () => {}, { times: 1 });
  await page.goto('/');
  await logIn(page);
  await page.getByRole('navigation').waitFor();
  const post = page.waitForRequest(/hana-morning/);
  await openFragment(page, `#link=${encodeURIComponent('tarnvik://p/hana-morning/')}`);
  await post;
  const registrations = () => service.requests('/push/add/');
  expect(await registrations()).toEqual([]);
  await page.reload();
  // The first start never got its picture, so the next one has to open the same post again without
  // a fragment.
  await route(page, 'PostRoute').waitFor();
  await page.reload();
  // Only this third start gets an answer to its token request, and so only now can the service
  // receive a registration.
  await expect.poll(registrations).toHaveLength(1);
  await page.waitForFunction(() => !('velmora.preference.owesPushRegistration' in localStorage));

  // The checks below count at once, without waiting. An idle network means that a repeated
  // registration would have been sent by now.
  await page.reload({ waitUntil: 'networkidle' });
  await page.getByRole('navigation').waitFor();
  expect(await route(page, 'PostRoute').count()).toBe(0);
  expect(await registrations()).toHaveLength(1);
  const cloud = await service.control<{ events: { name: string }[]; crashes: unknown[] }>('cloud');
  expect(cloud.events.filter(({ name }) => name === 'View Top Page')).toHaveLength(1);
  expect(cloud.crashes).toEqual([]);
});

test('the likely next pages are fetched ahead, but only for somebody who is signed in', async () => {
  const { page } = await openClient();
  const files: string[] = [];
  page.on('request', (request) => files.push(request.url()));
  const fetchedAhead = () => files.filter((url) => /\/(tabs|post_screen)-.*\.js$/.test(url));
  await page.goto('/', { waitUntil: 'networkidle' });
  await page.getByText('Click here to Log In').waitFor();
  // The network has been idle, so files fetched ahead for a guest would already be in the list.
  expect(fetchedAhead()).toEqual([]);
  await logIn(page);
  await expect.poll(fetchedAhead).toHaveLength(2);
});

test('the licences of packages, typefaces and what a worker loads are shipped', async () => {
  // The path is relative to the working directory, and the client must have been built before.
  const licences = await readFile('dist/licences.txt', 'utf8');
  for (const part of ['react-dom', '@fontsource/yomogi', 'libheif-js', 'GNU GENERAL PUBLIC']) {
    expect(licences).toContain(part);
  }
});
