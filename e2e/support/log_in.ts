import type { Page } from 'playwright-core';

/** From the first screen, logged out, to the tabs. */
export async function logIn(page: Page, email = 'member@example.com'): Promise<void> {
  await page.context().grantPermissions(['notifications']);
  await page.getByRole('button', { name: 'Click here to Log In' }).tap();
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByRole('textbox', { name: 'password' }).fill('velmora-demo');
  await page.getByRole('button', { name: 'Log In', exact: true }).tap();
}
