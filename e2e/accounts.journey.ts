/*
 * Walks a real browser through four ways into the app: signing up, resetting a password, logging
 * in with a password manager and logging in with Google. The tests act on the page as a user would
 * and steer a local service from the side, reading its mails, making requests fail or wait and
 * looking at what was sent. Steps build on each other within a test, so their order is part of
 * what is checked.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { finishGuestDesign, openGuestDesign } from './support/design';
import { type LocalService, withoutBonus } from './support/local_service';
import { logIn } from './support/log_in';
import { closeClient, expectAccessible, route, shown } from './support/screen';

const openClient = useClients();

interface Mail {
  readonly code: string;
  readonly link: string;
}

/**
 * Takes the first entry of the service's list. With no mail there the result is undefined despite
 * its type, so ask after the step that sends one.
 */
async function newestMail(service: LocalService): Promise<Mail> {
  const [mail] = await service.control<Mail[]>('mail');
  return mail!;
}

const arrived = (page: Page, title: string) =>
  shown(page).getByRole('heading', { name: title, exact: true }).waitFor();
/**
 * The name is not exact here: it matches any part of a label and ignores case, unlike in the two
 * helpers beside it.
 */
const field = (page: Page, name: string) => shown(page).getByRole('textbox', { name });
const tap = (page: Page, name: string) =>
  shown(page).getByRole('button', { name, exact: true }).tap();

test('a sign-up survives a reload at each of its steps', async () => {
  const { page, context, service } = await openClient({ prepare: withoutBonus });
  await context.grantPermissions(['notifications', 'clipboard-write', 'clipboard-read']);
  await page.goto('/');
  // Set up before the tap that may trigger the loading, or a quick response would be missed. It is
  // awaited before going offline, when the script could no longer be fetched.
  const nextPages = page.waitForResponse(/birthday_screen-.*\.js/);
  await openGuestDesign(page);
  await page.getByRole('button', { name: 'Skip' }).tap();
  await nextPages;
  // The rest of the design has to work without a network.
  await context.setOffline(true);
  await finishGuestDesign(page);
  await context.setOffline(false);
  await field(page, 'Email').focus();
  await page.evaluate(() => navigator.clipboard.writeText(' fresh@example.com '));
  // Pastes, undoes, redoes, selects the whole text and pastes over it. The full stop and Backspace
  // that follow leave the address intact if nothing is selected any more, and the spaces around
  // the copied text must be gone.
  for (const keys of ['V', 'Z', 'Shift+Z', 'A', 'V'])
    await page.keyboard.press(`ControlOrMeta+${keys}`);
  // Would replace what is still selected.
  await page.keyboard.type('.');
  await page.keyboard.press('Backspace');
  expect(await field(page, 'Email').inputValue()).toBe('fresh@example.com');
  await field(page, 'password').fill('12345678');
  await tap(page, 'Continue with Email');
  await page.getByText('at least one half-width alphabetical character').waitFor();
  await expectAccessible(page);
  await field(page, 'password').fill('any.sign: works1');
  await tap(page, 'Continue with Email');
  await page.getByText('to fresh@example.com').waitFor();
  // A failed resend must offer a Reload that leads back to the code.
  await service.control('fail', { path: '/confirmcode/resend/', status: 500 });
  await tap(page, 'Resend code');
  await tap(page, 'Reload');
  await arrived(page, 'Enter PIN Code');

  await page.reload();
  await page.getByText('to fresh@example.com').waitFor();
  await tap(page, 'Back');
  await openGuestDesign(page);
  await finishGuestDesign(page);
  await field(page, 'Email').fill('fresh@example.com');
  await tap(page, 'Go to code authentication screen');
  await arrived(page, 'Enter PIN Code');
  await expectAccessible(page);
  const code = field(page, 'Confirm Code');
  await code.fill('12');
  await tap(page, 'Continue');
  await page.getByText('Wrong PIN Code').waitFor();
  const { code: latin } = await newestMail(service);
  // Turns the digits into their full-width forms, as a Japanese keyboard may type them: 407
  // becomes ４０７. The app has to accept both.
  await code.fill(latin.replace(/\d/g, (digit) => '０１２３４５６７８９'.charAt(Number(digit))));
  await tap(page, 'Continue');

  // The password is never stored, so it has to be typed again.
  await arrived(page, 'Log In');
  await field(page, 'password').fill('any.sign: works1');
  await tap(page, 'Log In');
  await arrived(page, 'Register Birthday');

  await page.reload();
  await page.getByLabel('Birthday').tap({ position: { x: 60, y: 24 } });
  await page.keyboard.press('Escape');
  // Typed as month, day and year, which the request below shows as 12, 31 and 2022. So young a
  // user needs a consent, and nothing may be sent before the box is ticked.
  await page.keyboard.type('12312022');
  await tap(page, 'Continue');
  await page.getByText('please get the consent').waitFor();
  await expectAccessible(page);
  expect(await service.requests('/profile/edit/')).toEqual([]);
  await page.getByRole('checkbox').check();
  await tap(page, 'Continue');
  await page.getByRole('navigation').waitFor();
  expect(await service.requests('/profile/edit/')).toMatchObject([
    { body: { username: 'fresh', year: '2022', month: '12', day: '31' }, status: 200 },
  ]);
  // The reload has discarded the guest's design, so a new one is offered.
  await arrived(page, 'Character Design Help');
});

test('a forgotten password is replaced by the link in the mail, also after a maintenance', async () => {
  const { page, service } = await openClient();
  await page.goto('/');
  await tap(page, 'Click here to Log In');
  await arrived(page, 'Log In');
  await expectAccessible(page);
  await tap(page, 'Forgot password?');
  await arrived(page, 'Reset Password');
  await field(page, 'Email').fill('member@example.com');
  await tap(page, 'Send');
  await page.getByText("We've sent you an email").waitFor();

  const { link } = await newestMail(service);
  await service.control('settings', { maintenance: { textJa: '点検中', textEn: 'Closed' } });
  // The link is opened afresh, as from a mail program, while the service is closed.
  await closeClient(page);
  await page.goto(link);
  await page.getByRole('heading', { name: 'Closed' }).waitFor();
  await service.control('settings', { maintenance: false });
  // Must be set before the tap on Reload, so that the check of the link runs into the error and
  // the error screen's own Reload is tried as well.
  await service.control('fail', { path: '/api/password_reset/validate_token/', status: 500 });
  await page.getByRole('button', { name: 'Reload' }).tap();
  await route(page, 'ErrorRoute').getByRole('button', { name: 'Reload' }).tap();
  await field(page, 'password').fill('a-better.one');
  await expectAccessible(page);
  await tap(page, 'Change Password');
  await arrived(page, 'Log In');

  // The same link again: once used, it must be refused.
  await closeClient(page);
  await page.goto(link);
  await page.getByText('This URL is invalid').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).tap();
  await shown(page).getByText('Have an account?').waitFor();
  // Still uses the former password, which has to fail now; the address stays in its field, so
  // filling in the new password is enough.
  await logIn(page);
  await page.getByText('Wrong email address or password').waitFor();
  await field(page, 'password').fill('a-better.one');
  await tap(page, 'Log In');
  await page.getByRole('navigation').waitFor();
});

test('a password manager logs in, whether it tells of its texts late or never', async () => {
  const { page, context } = await openClient();
  await context.grantPermissions(['notifications']);
  await page.goto('/');
  await tap(page, 'Click here to Log In');
  await arrived(page, 'Log In');
  const [email, password] = [field(page, 'Email'), field(page, 'password')];
  // React watches each element's own `value`, which browser extensions bypass.
  const fill = (input: Locator, text: string) =>
    input.evaluate((element, value) => {
      // Calls the setter of the prototype directly on the element, so React's own record of the
      // value stays behind, as it does with an extension.
      Reflect.set(HTMLInputElement.prototype, 'value', value, element);
    }, text);

  await fill(email, 'member@example.com');
  await fill(password, 'an-old.one');
  // The events come after both fields are filled. Handling the first one must not reset the
  // password that React has not heard of yet.
  await email.dispatchEvent('input');
  await password.dispatchEvent('input');
  expect(await password.inputValue()).toBe('an-old.one');
  await tap(page, 'Log In');
  await page.getByText('Wrong email address or password').waitFor();

  // No event follows this time, so the login has to read the text from the field itself.
  await fill(password, 'velmora-demo');
  await tap(page, 'Log In');
  await page.getByRole('navigation').waitFor();
});

test('a Google account can be given up or refused before another one, which owes its birthday', async () => {
  const { page, context, service } = await openClient();
  await context.grantPermissions(['notifications']);
  await page.goto('/');
  await tap(page, 'Click here to Log In');
  const choose = async (person: string) => {
    // Waiting starts before the tap, since the new window may open at once.
    const window = context.waitForEvent('page');
    await tap(page, 'Continue with Google');
    await (await window).getByRole('button', { name: person }).click();
  };
  // The delay keeps the login request under way long enough for its dialog to be cancelled;
  // waiting for the request makes sure that it has really started.
  await service.control('delay', { path: '/firebase_login/', milliseconds: 2000 });
  const sent = page.waitForRequest('/firebase_login/');
  await choose('Hana');
  await sent;
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).tap();
  await choose('Max');
  await page.getByText('Error occurred while accessing credentials').waitFor();
  await choose('Aoi');
  await arrived(page, 'Register Birthday');
});
