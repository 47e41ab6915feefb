/*
 * Takes a browser client through the ways an account can stop being used on it: logging out, a
 * password reset, deletion, a warning and a ban. Each test opens its own client with `openClient`,
 * steers the screen through `page` and the backend through `service`, then checks what is shown
 * and, in some tests, what the backend has recorded. Failures and restrictions are set through
 * `service.control` before the tap or log-in that is to meet them. Where a test needs the
 * settings, `openSettings` leads there.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { withoutBonus } from './support/local_service';
import { logIn } from './support/log_in';
import { chooseFromMenu, expectAccessible, openFragment, route, shown } from './support/screen';

const openClient = useClients();

test('one person logs out and another one comes in', async () => {
  const { page, context, service } = await openClient({ signedInAs: 'member@example.com' });
  await openSettings(page, 'hana_draws');
  const otherTab = await context.newPage();
  await otherTab.goto('/');
  await otherTab.getByRole('navigation').waitFor();
  await page.bringToFront();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Dark Mode' }).tap();
  await page.getByRole('radio', { name: 'Dark' }).tap();
  await expectAccessible(page);
  await page.goBack();
  // A link whose page is still loading.
  const post = '/v3/picture/pictures/hana-morning';
  // The handler neither answers nor continues the request, so the post keeps loading. Set on the
  // context, it holds for both tabs.
  await context.route(`**${post}`, () => {});
  for (const place of [page, otherTab]) {
    // The wait begins before the link is opened, because a request sent before `waitForRequest` is
    // called would be missed.
    const asked = place.waitForRequest(`**${post}`);
    await openFragment(place, `#link=${encodeURIComponent('tarnvik://p/hana-morning/')}`);
    await asked;
  }

  await page.getByRole('button', { name: 'Logout' }).tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Logout' }).tap();
  await page.getByText('Have an account?').waitFor();
  // Nothing was tapped in this tab, so it has to follow the log-out by itself.
  await otherTab.getByText('Have an account?').waitFor();
  const { crashes } = await service.control<{ crashes: unknown[] }>('cloud');
  expect(crashes).toEqual([]);
  // With the hold lifted, a post asked for again would reach the service and be recorded.
  // Otherwise the last check of this test would prove nothing.
  await context.unroute(`**${post}`);
  // The first person's requests must not count below, where the set of senders may hold one token
  // only.
  await service.control('requests', undefined, 'DELETE');
  await logIn(page, 'staff@example.com');
  await openSettings(page, 'velmora_staff');
  // Only `page` is loaded anew. `otherTab` has to take over the new person without a reload.
  await page.reload();
  for (const place of [page, otherTab]) {
    await place.getByRole('navigation').waitFor();
    await openFragment(place, '#quick=view_notification');
    await route(place, 'NotificationRoute').waitFor();
  }

  const requests = await service.control<{ authorization?: string; path: string }[]>('requests');
  const senders = new Set(requests.map(({ authorization }) => authorization));
  senders.delete(undefined);
  expect([...senders]).toEqual(['access token of staff@example.com']);
  // The link the first person opened must not be taken up again for the second one.
  expect(requests.filter(({ path }) => path === post)).toEqual([]);
});

test('who signs in after a changed password finds nothing of the person before', async () => {
  const { page, context, service } = await openClient({ signedInAs: 'new@example.com' });
  await context.grantPermissions(['notifications']);
  // Ten minutes for a picture outlast the test, so the creation is still going on when the account
  // changes.
  await service.control('settings', { pictureSeconds: 600 });
  const tap = (name: string | RegExp) => shown(page).getByRole('button', { name }).tap();
  // Used twice: first to type the prompt, and at the end to read what the next person finds in the
  // same field.
  const openPrompt = async () => {
    await shown(page).getByText('From Text').tap();
    await page.getByRole('tab', { name: 'Prompt' }).tap();
    return shown(page).getByRole('textbox').first();
  };
  await (await openPrompt()).fill('my secret garden');
  await tap(/^Create with/);
  await page.getByRole('button', { name: 'Minimize' }).tap();
  await page.getByRole('button', { name: 'Enlarge' }).waitFor();

  const body = new URLSearchParams({ email: 'new@example.com' });
  await fetch(new URL('/api/password_reset/', page.url()), { method: 'POST', body });
  const [mail] = await service.control<{ link: string }[]>('mail');
  // Only the hash of the mailed link is used, so the link is opened in the client that is already
  // running.
  await openFragment(page, new URL(mail!.link).hash);
  await shown(page).getByRole('textbox', { name: 'password' }).fill('a-better.one');
  await tap('Change Password');
  // Waiting starts before the tap, or a window that opens at once could be missed.
  const accountWindow = context.waitForEvent('page');
  await tap('Continue with Google');
  await (await accountWindow).getByRole('button', { name: 'Hana' }).click();
  await route(page, 'LogInRoute').waitFor({ state: 'detached' });

  // `count()` doesn't wait, so it is read only after the log-in screen has gone.
  expect(await route(page, 'PreviewPictureRoute').count()).toBe(0);
  // This token belongs to a different account than the one the test began with, which shows that
  // the change of person has happened.
  expect(await service.requests('/ticket/get/')).toContainEqual(
    expect.objectContaining({ authorization: 'access token of member@example.com' }),
  );
  expect(await (await openPrompt()).inputValue()).toBe('');
});

test('a deleted account is left for good', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await openSettings(page, 'hana_draws');
  await page.getByRole('button', { name: 'Delete Account' }).tap();
  await page.getByRole('textbox', { name: 'Reason for deletion' }).fill('I draw by hand now.');
  await expectAccessible(page);
  // Names match by substring unless `exact` is set, so 'Delete' would also fit 'Delete Account'.
  await page.getByRole('button', { name: 'Delete', exact: true }).tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).tap();
  await page.getByText('Have an account?').waitFor();

  const { documents } = await service.control<{ documents: unknown }>('cloud');
  // `toMatchObject` ignores further collections, but the array must hold exactly this one entry.
  expect(documents).toMatchObject({
    DeleteReason: [{ fields: { 削除の理由: 'I draw by hand now.', ID: 'hana_draws' } }],
  });
  // Being refused here shows that the account is gone from the service and not merely signed out
  // on this client.
  await logIn(page);
  await page.getByText('Wrong email address or password').waitFor();
});

test('whoever could not be deleted is told so, and can try again', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  // Without `times` the failure is used up by one request: the first attempt gets the 500, the
  // second goes through.
  await service.control('fail', { path: '/user/delete/', status: 500 });
  await openSettings(page, 'hana_draws');
  await page.getByRole('button', { name: 'Delete Account' }).tap();
  const pressDelete = async () => {
    await page.getByRole('button', { name: 'Delete', exact: true }).tap();
    await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).tap();
  };
  await pressDelete();
  await route(page, 'ErrorRoute').getByText('Your account was not deleted.').waitFor();
  await page.getByRole('button', { name: 'Reload' }).tap();
  // The error screen must be gone before the second attempt, which needs the buttons of the
  // settings again.
  await route(page, 'ErrorRoute').waitFor({ state: 'detached' });
  await pressDelete();
  await route(page, 'OnboardingRoute').waitFor();
});

test('a warning is shown also when the account does not tell its identifier', async () => {
  const { page, service } = await openClient({ prepare: withoutBonus });
  const warning = { warning_type: 0, warnings_count: 1, cause: 2 };
  // The client starts signed out, so that the restriction is in place before the log-in that
  // should reveal it.
  await service.control('restriction', { email: 'member@example.com', ...warning });
  // Nine failures leave room for repeated requests, so a retry doesn't obtain the identifier after
  // all.
  await service.control('fail', { path: '/user/uuid/', status: 500, times: 9 });
  await page.goto('/');
  await logIn(page);
  await page.getByRole('dialog', { name: 'Your account may be suspended' }).waitFor();
  expect(await route(page, 'ErrorRoute').count()).toBe(0);
});

test('whoever is frozen out can appeal and log out, and nothing else', async () => {
  const { page, service } = await openClient({ prepare: withoutBonus });
  await service.control('restriction', {
    email: 'member@example.com',
    warning_type: 1,
    restrict_until: '2099-01-01T00:00:00Z',
    cause: 2,
  });
  await page.goto('/');
  await logIn(page);
  const notice = page.getByRole('dialog', { name: 'Your account has been permanently banned' });
  await notice.waitFor();
  // Back, a quick action and a link each try to get past the notice. It must outlast all three,
  // since the buttons tapped further down are looked up inside `notice`.
  await page.goBack();
  await openFragment(page, '#quick=create');
  await openFragment(page, `#link=${encodeURIComponent('tarnvik://tags/sky/')}`);
  await expectAccessible(page);

  await notice.getByRole('button', { name: 'Object to a decision' }).tap();
  await page.getByRole('textbox', { name: 'Mail Address' }).fill('hana@example.com');
  await page.getByRole('textbox', { name: 'Reason for objection' }).fill('Only clouds.');
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Send' }).tap();
  await page.getByText('Submitted').waitFor();

  await notice.getByRole('button', { name: 'Logout' }).tap();
  await page.getByText('Have an account?').waitFor();
});

/**
 * Expects a signed-in client with 'My Page' in view. Waiting for the heading with `username` makes
 * sure that the right person's page has loaded before its menu is opened, so a wrong account fails
 * here and not later.
 */
async function openSettings(page: Page, username: string): Promise<void> {
  await page.getByRole('button', { name: 'My Page' }).tap();
  await page.getByRole('heading', { name: username }).waitFor();
  await chooseFromMenu(page, 'Information');
  await page.getByRole('heading', { name: 'Information', exact: true }).waitFor();
}
