import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { drag, mouseOn } from './support/pointers';
import { button, expectAccessible, route, tab } from './support/screen';

const openClient = useClients();
const email = 'member@example.com';
const prompt = '女の子, 着物, 花火, 夜';

const waiting = (page: Page) => page.getByRole('status', { name: 'Creating' });

test('an upscale is ordered from a card, dropped, ordered from the result and taken', async () => {
  const { page, service } = await openClient({
    signedInAs: email,
    prepare: (service) => service.control('balance', { email, ticket: 0, exp: 0, super: 0 }),
  });
  await service.control('settings', { upscaleSeconds: 60 });
  const card = page.getByRole('article').first();
  const offer = page.getByRole('dialog', { name: 'Upscale' });
  const preview = route(page, 'PreviewPictureRoute');
  const finishUpscale = () => service.control('time', { advanceSeconds: 60 });
  const reopenHistory = async () => {
    await page.reload();
    await tab(page, 'History').tap();
  };

  await tab(page, 'History').tap();
  await card.getByRole('button', { name: 'Upscale' }).tap();
  await offer.getByRole('checkbox').tap();
  await expectAccessible(page);
  await offer.getByRole('button', { name: /^Upscale/ }).tap();
  await offer.waitFor({ state: 'detached' });
  expect(await preview.count()).toBe(0);

  await service.control('balance', { email, exp: 20 });
  await reopenHistory();
  await page.getByText('20', { exact: true }).first().waitFor();
  await card.getByRole('button', { name: 'Upscale' }).tap();
  await waiting(page).waitFor();
  await button(page, 'Minimize').tap();
  await card.getByText('Upscaling').waitFor();
  await finishUpscale();
  await card.locator('img[src*="/upscale/press/"]').waitFor();
  await button(page, 'Enlarge').last().tap();
  // Waits until the page has arrived.
  await button(page, 'Keep the original').hover();
  await drag(mouseOn(page), [250, 400], [150, 400]);
  await page.locator('[aria-current=page][aria-label="Page 2"]').waitFor();
  await service.control('fail', { path: '/upscale/change/', status: 500 });
  await button(page, 'Keep the original').tap();
  await page.getByText('An error has occurred').waitFor();
  await expectAccessible(page);
  await button(page, 'Keep the original').tap();

  await preview.getByRole('button', { name: /^Upscale/ }).dblclick();
  await waiting(page).waitFor();
  await reopenHistory();
  await card.getByText('Upscaling').waitFor();
  expect(await card.getByRole('button', { name: 'Upscale' }).isDisabled()).toBe(true);
  await card.getByRole('button', { name: prompt }).tap();
  await button(page, 'Upscaling').waitFor();
  await finishUpscale();
  await button(page, /^Replace with/).waitFor();

  await reopenHistory();
  await card.getByText('Upscale completed').waitFor();
  await card.getByRole('button', { name: prompt }).tap();
  await button(page, /^Replace with/).tap();
  await button(page, /^Upscaled$/).waitFor();
  await button(page, 'Back').tap();
  await card.getByText('Upscaled').waitFor();

  const orders = await service.requests('/upscale/');
  expect(orders.map(({ status }) => status)).toEqual([400, 200, 200]);
  expect(await service.control('balance', { email })).toMatchObject({ exp: 20 - 2 * 8 });
  const { picture_id: id } = orders[0]!.body as { picture_id: string };
  const file = await fetch(`${service.url}/upscale/${id}.png`);
  expect(await sharp(await file.arrayBuffer()).metadata()).toMatchObject({ width: 2 * 832 });
});
