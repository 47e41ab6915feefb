import type { Page } from 'playwright-core';
import { route, shown } from './screen';

/** From the first screen, logged out, to the options of a new design. */
export async function openGuestDesign(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Create Your Original Character First' }).tap();
  await route(page, 'V3CharacterGenerateRoute').getByRole('tab', { name: 'Looks' }).waitFor();
}

/** From a guest's design to the sign-up screen. */
export async function finishGuestDesign(page: Page): Promise<void> {
  await shown(page).getByRole('button', { name: 'Done' }).tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Sign up now' }).tap();
  await shown(page).getByRole('heading', { name: 'Sign Up', exact: true }).waitFor();
}
