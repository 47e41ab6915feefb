import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible, useClients, withoutBonus } from './support/client';
import { logIn } from './support/log_in';

const openClient = useClients();
const prompt = 'castle, sunset, clouds';

const tab = (page: Page, name: string) =>
  page.getByRole('navigation').getByRole('button', { name }).tap();

test('a picture is asked for, watched from elsewhere, looked at and found again', async () => {
  const { page, service } = await openClient({
    prepare: async (service) => {
      await withoutBonus(service);
      await service.control('settings', { pictureSeconds: 6 });
    },
  });
  await page.goto('/');
  await logIn(page, 'new@example.com');
  await page.getByText('From Text').tap();
  await page.getByRole('tab', { name: 'Prompt' }).tap();
  await page.getByRole('textbox').first().fill(prompt);
  await page.getByRole('button', { name: /^Create with/ }).tap();
  await page.getByRole('status', { name: 'Creating' }).waitFor();
  await expectAccessible(page);

  await page.getByRole('button', { name: 'Minimize' }).tap();
  const form = page.locator('[data-route=T2iGenerateRoute]');
  await form.getByRole('button', { name: 'Back' }).tap();
  await tab(page, 'Chat');
  await tab(page, 'Gallery');
  const floating = page.locator('[data-route=PreviewPictureRoute]');
  await floating.locator('img[src*="/picture/press/"]').waitFor();
  await page.getByRole('button', { name: 'Enlarge' }).tap();
  await page.getByRole('heading', { name: 'Perfect!!' }).waitFor();
  await floating.getByRole('button', { name: 'Enlarge' }).tap();
  await page.getByRole('dialog', { name: 'Illustration' }).waitFor();

  await page.reload();
  await tab(page, 'History');
  await page.getByRole('button', { name: prompt }).tap();
  await page.getByRole('heading', { name: 'Perfect!!' }).waitFor();
  await expectAccessible(page);
  const orders = await service.requests('/picture/create/');
  expect(orders.map(({ status }) => status)).toEqual([200]);
});
