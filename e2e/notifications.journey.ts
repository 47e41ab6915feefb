/*
 * Checks that what other people do reaches the notification screens, for one account that can be
 * followed at once and for a private one that has to be asked. `actAs` sends requests to the local
 * service under another account, past the browser, and `whileAway` runs such calls while the
 * client believes itself hidden, until it has counted the push messages. The tests then open the
 * list from the counted button, follow its rows or answer the requests in it.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import type { LocalService } from './support/local_service';
import { button, expectAccessible, route, tab } from './support/screen';

const openClient = useClients();

test('what others do is counted by the bell, and each row leads to its place', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'My Page').tap();
  // One follow and one like make two messages, which the tab and the button then show as 2.
  await whileAway(page, service, 2, async () => {
    await actAs(service, 'tea@example.com', '/follow/', { username: 'hana_draws' });
    await actAs(service, 'tea@example.com', '/favorite/', { picture_id: 'hana-rain' });
  });
  await tab(page, '2 My Page').waitFor();
  // Set before the list opens, so that the first request for comments fails whenever it is sent.
  // 'Reload' then gets them.
  await service.control('fail', { path: '/notification/comments/', status: 500 });
  await button(page, 'Notifications (2)').tap();

  const list = route(page, 'NotificationRoute');
  // Several rows may hold the same text, and Playwright refuses to act on more than one match,
  // hence `first()`.
  const row = (text: string | RegExp) =>
    list.getByRole('listitem').filter({ hasText: text }).first();
  await button(row('started following'), 'Follow').tap();
  await button(row('started following'), 'Following').waitFor();
  await expectAccessible(page);

  for (const [text, place] of [
    ['liked your pics', 'PostRoute'],
    ['as a curator', 'PostCollectionDetailsRoute'],
    ['invite conditions', 'InviteCampaignRoute'],
    ['has been created', 'CharacterCardRoute'],
    ['successfully invited', 'UserRouteRoute'],
    ['may be suspended', 'RestrictNotificationRoute'],
  ] as const) {
    await row(text).getByRole('button').last().tap();
    await route(page, place).waitFor();
    await page.goBack();
    // The place must be gone before the next row is tapped, because the list lies beneath it.
    await route(page, place).waitFor({ state: 'detached' });
  }

  await button(list, /Check current ranking/).tap();
  await route(page, 'RankingRoute').waitFor();
  await page.goBack();
  // This picture ends in an error message. The list has to stay usable, as its tabs are tapped
  // next.
  await button(row('空の色 liked your pics'), 'Illustration').tap();
  await page.getByText('An error has occurred').waitFor();

  await list.getByRole('tab', { name: 'Comments' }).tap();
  await list.getByRole('alert').waitFor();
  await button(list.getByRole('tabpanel', { name: 'Comments' }), 'Reload').press('Enter');
  await row('commented on your pics: My first comment ever').waitFor();
  await list.getByRole('tab', { name: 'Mention' }).tap();
  await row('mentioned you on comment: @hana_draws this is the blue').waitFor();
  await list.getByRole('tab', { name: 'News' }).tap();
  await button(list, /Happy Halloween/).waitFor();
  await page.goBack();
  await button(page, 'Notifications').waitFor();
});

test('a private account without notifications answers its requests', async () => {
  const { page, service } = await openClient({ signedInAs: 'private@example.com' });
  await tab(page, 'My Page').tap();
  await whileAway(page, service, 1, () =>
    actAs(service, 'kaze@example.com', '/follow/', { username: 'secret_garden' }),
  );
  await button(page, 'Notifications (1)').tap();
  await page.getByText("You haven't received any notifications yet").waitFor();
  await button(page, /Follow requests.*kaze99.*\+ 3 others/).tap();

  const requests = route(page, 'FollowRequestsRoute');
  const row = (username: string) => requests.getByRole('listitem').filter({ hasText: username });
  // Fails one request, the one for `yume_lurker`. The answers to the other two people must go
  // through regardless.
  await service.control('fail', { path: '/received-follow-requests/accept/', status: 500 });
  await button(row('yume_lurker'), 'confirm').tap();
  await page.getByText('An error has occurred').waitFor();
  await button(row('mika.moon'), 'confirm').tap();
  await button(row('mika.moon'), 'confirmed').waitFor();
  await button(row('kaze99'), 'delete').tap();
  await row('kaze99').waitFor({ state: 'detached' });
  // After the failure the row must still offer 'confirm', so that the request can be answered
  // later.
  await button(row('yume_lurker'), 'confirm').waitFor();
  await expectAccessible(page);
  expect(await service.requests('/received-follow-requests/decline/')).toMatchObject([
    { body: { username: 'kaze99' }, status: 200 },
  ]);
  await page.goBack();
  // Of four requests (`kaze99` and 3 others) the declined one is gone, which leaves `mika.moon`
  // and 2 others. The confirmed one still counts.
  await button(page, /mika.moon.*\+ 2 others/).waitFor();
});

/** Sends a request as another person's client would. */
async function actAs(
  service: LocalService,
  email: string,
  path: string,
  form: Record<string, string>,
): Promise<void> {
  const post = (to: string, fields: Record<string, string>, headers = {}) =>
    fetch(service.url + to, { method: 'POST', body: new URLSearchParams(fields), headers });
  const session = await post('/api/token/', { email, password: 'velmora-demo' });
  const { access } = (await session.json()) as { access: string };
  // A refused action fails here, and not later as a wait for a push message that never comes.
  expect((await post(path, form, { Authorization: `JWT ${access}` })).status).toBe(200);
}

/** Keeps the client in the background until it has received this many push messages. */
async function whileAway(
  page: Page,
  service: LocalService,
  messages: number,
  happen: () => Promise<void>,
): Promise<void> {
  // Runs inside the page, so it can use nothing from this module but its argument. The own
  // property hides the browser's real state, and `configurable` lets the second call define it
  // again.
  const show = (value: DocumentVisibilityState) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  };
  const stored = () => localStorage.getItem('velmora.preference.app_notification_badge_count');
  // Repeats an empty push until one client receives it. Without this, what happens next could be
  // sent before the client is listening.
  await expect.poll(() => service.control('push', { data: {} })).toEqual({ delivered: 1 });
  await page.evaluate(show, 'hidden' as const);
  await happen();
  // Compares with the exact number as a string, since `localStorage` holds strings. The stored
  // count must therefore start without older messages. The client becomes visible only once all
  // have arrived.
  await expect.poll(() => page.evaluate(stored)).toBe(String(messages));
  await page.evaluate(show, 'visible' as const);
}
