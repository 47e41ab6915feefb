/*
 * Walks through the pages behind the Information menu and the profile, as members and staff use
 * them. Every test opens its own client through the shared opener, and the second one puts two
 * clients on one service to play two devices. Steps within a test build on each other: going back
 * often returns to the list from which the next button is tapped. Coming back to the client is
 * played by a visibilitychange event, which both the X link and the edits from another device
 * depend on.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { button, chooseFromMenu, expectAccessible, route, shown, tab } from './support/screen';

const openClient = useClients();

test('somebody links X and unlinks it, reads the FAQ and gives feedback', async () => {
  const { page, context, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'My Page').tap();
  await chooseFromMenu(page, 'Information');
  await shown(page).getByRole('button', { name: 'Account Information' }).tap();
  await route(page, 'PersonalInfoRoute').getByText('member@example.com').waitFor();
  await page.goBack();

  await button(shown(page), 'X Connection').tap();
  // The wait has to begin before the tap, or the new page could open unnoticed. It is one promise,
  // so each await below gives the same page.
  const consent = context.waitForEvent('page');
  await button(shown(page), 'Connect with X').tap();
  await (await consent).getByRole('button', { name: 'Authorize app' }).tap();
  await (await consent).getByText('You can close this page').waitFor();
  await (await consent).close();
  // A headless browser never hides a page, so the return has to be simulated.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await button(shown(page), 'Disconnect').tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Disconnect' }).tap();
  await button(shown(page), 'Connect with X').waitFor();
  await expectAccessible(page);
  await page.goBack();

  await button(shown(page), 'FAQ').tap();
  await page.getByText('How do I get diamonds?').tap();
  await page.getByText('by clearing quests').waitFor();
  await page.goBack();

  await button(shown(page), 'Feedback').tap();
  await page.getByRole('textbox', { name: 'Feedback' }).fill('More hats, please. ');
  // No number of times is given, and the second Post below succeeds, so this failure is used up by
  // the first one.
  await service.control('fail', { path: '/cloud/documents/*', status: 500 });
  await button(shown(page), 'Post').tap();
  await page.getByText('An error has occurred').waitFor();
  await button(shown(page), 'Post').tap();
  await page.getByText('Submitted').waitFor();
  const { documents } = await service.control<{ documents: object }>('cloud');
  // The text was filled in with a space at its end, which must be gone here. toMatchObject also
  // compares the length of arrays, so a second entry from the failed attempt would be noticed.
  expect(documents).toMatchObject({
    Feedback: [{ fields: { 内容: 'More hats, please.', ID: 'hana_draws' } }],
  });
  // count() doesn't wait. The list has to be back on the screen first, or a count of 0 would prove
  // nothing about Debug.
  await button(shown(page), 'Feedback').waitFor();
  expect(await button(shown(page), 'Debug').count()).toBe(0);
});

test('what somebody changes on another device shows, and is neither undone nor mixed with a text', async () => {
  const signedInAs = 'member@example.com';
  const { page, service } = await openClient({ signedInAs });
  // Sharing the service gives both devices the same account. Only the first client closes the
  // service, and it does so after both browser contexts are closed.
  const { page: other } = await openClient({ signedInAs, sharing: service });
  const bio = (device: Page) => route(device, 'EditProfileRoute').getByLabel('Bio');
  const writeElsewhere = async (text: string) => {
    await button(shown(other), 'Edit Profile').tap();
    await bio(other).fill(text);
    await button(shown(other), 'Save').tap();
    await route(other, 'EditProfileRoute').waitFor({ state: 'detached' });
    // The form on the other device has closed by now, so the first page looks for changes after
    // the save and not during it.
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  };
  for (const device of [page, other]) await tab(device, 'My Page').tap();
  await button(shown(page), 'Edit Profile').tap();
  await writeElsewhere('Written on a tablet');
  // Nothing has been typed into this form yet, so it has to take over the text from the other
  // device. Once it has been filled in below, it must keep its own.
  await expect.poll(() => bio(page).inputValue()).toBe('Written on a tablet');
  await bio(page).fill('Written on a phone');
  await writeElsewhere('Written again');
  // The profile lies beneath the open form, so its text is only expected to be attached, not
  // visible. Its arrival also proves that the first page knows the new text before the form is
  // checked.
  await route(page, 'NewMyUserRouteRoute')
    .getByText('Written again')
    .waitFor({ state: 'attached' });
  expect(await bio(page).inputValue()).toBe('Written on a phone');
  await page.goBack();

  const choices = ['Make account private', 'Make account public'];
  // The order matters: the first device makes the account private, then the other makes it public.
  // The first device's own choice is therefore out of date when it opens the page again below.
  for (const [device, choice] of [
    [page, choices[0]!],
    [other, choices[1]!],
  ] as const) {
    await chooseFromMenu(device, 'Information');
    await button(shown(device), 'Privacy').tap();
    await button(shown(device), 'Account Privacy').tap();
    await button(shown(device), choice).tap();
    await device.getByText('Settings updated').waitFor();
  }
  await page.goBack();
  await button(shown(page), 'Account Privacy').tap();
  await button(shown(page), choices[1]!).and(page.locator('[aria-pressed=true]')).waitFor();
});

test('where no window opens, a link replaces the client, but no text unasked', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await page.addInitScript(() => {
    window.open = () => null;
  });
  // An init script only runs in documents that load after it was added, so the page that is
  // already open needs a reload.
  await page.reload();
  await tab(page, 'History').tap();
  await page.getByRole('article').first().getByRole('button').first().tap();
  await button(shown(page), 'Next').tap();
  const caption = page.getByLabel('Description');
  await caption.fill('A long story');
  const connect = async (answer: string) => {
    await button(shown(page), 'Connect with X').tap();
    await button(page.getByRole('dialog', { name: 'Edits will be reset' }), answer).tap();
  };
  await connect('Cancel');
  expect(await caption.inputValue()).toBe('A long story');
  // Safari opens a window for the tap on the dialog, so the text stays.
  await page.evaluate(() => {
    // The first call gives null, which brings up the dialog, and the call after Yes gives a
    // window, so the text stays. By the second round the list is empty and both calls give null,
    // so that Yes leads this page itself to the consent.
    const answers = [null, window];
    window.open = () => answers.shift() ?? null;
  });
  await connect('Yes');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  expect(await caption.inputValue()).toBe('A long story');
  await connect('Yes');
  await page.getByRole('button', { name: 'Authorize app' }).waitFor();

  await page.goBack();
  await tab(page, 'My Page').tap();
  await chooseFromMenu(page, 'Information');
  // No text is being written here, so the link may replace the client without asking. The heading
  // is awaited on the same page, and no dialog is answered.
  await button(shown(page), 'Terms of Service').tap();
  await page.getByRole('heading', { name: 'Terms of use' }).waitFor();
});

test('the staff reach their list through the debug page, and can drop their session', async () => {
  const { page } = await openClient({ signedInAs: 'staff@example.com' });
  // Without exact, a name would also match a button that merely contains it.
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).tap();
  await tab(page, 'My Page').tap();
  await chooseFromMenu(page, 'Information');
  await tap('Debug');
  await page.getByText('[apiHost]').waitFor();
  await expectAccessible(page);
  await tap('NSFW posts');
  await route(page, 'NsfwPostsRoute').getByRole('listitem').first().waitFor();
  await page.goBack();

  await tap('Drop the credentials');
  await page.getByText('Done').waitFor();
  // The running client may still hold its session in memory. Only a new start shows that the
  // stored one is gone.
  await page.reload();
  await route(page, 'OnboardingRoute').waitFor();
});
