/*
 * Shows a member the hint for a second picture on a small screen and follows its button. Each row
 * sets a kind in the service's config before the client starts, and the hint's words and the route
 * behind its button must both fit that kind.
 */
import { expect, test } from 'vitest';
import { setFlags, useClients } from './support/client';
import { button, route, tab } from './support/screen';

const openClient = useClients();

test.each([
  { kind: 1, words: 'free input next time', leadsTo: 'T2iGenerateRoute' },
  { kind: 2, words: 'based on the illustration', leadsTo: 'I2iGenerateRoute' },
  { kind: 3, words: 'choose a theme', leadsTo: 'GenerateRoute' },
])('the way to a second picture is in sight, and leads to $leadsTo', async (way) => {
  const { page } = await openClient({
    signedInAs: 'member@example.com',
    prepare: (service) => service.control('config', { generate_2nd_tutorial: way.kind }),
  });
  await page.setViewportSize({ width: 375, height: 553 });
  await setFlags(page, 'shouldShow2ndTutorial');
  await page.getByRole('article').nth(5).scrollIntoViewIfNeeded();
  await tab(page, 'Gallery').tap();
  await tab(page, 'Create').tap();

  const mark = page.getByRole('dialog', { name: way.words });
  const start = button(mark, 'Try it');
  const { y, height } = (await start.boundingBox())!;
  expect(y).toBeGreaterThan(0);
  // 553 is the height of the viewport set above. A button at 500 with a height of 40 ends at 540
  // and passes; at 520 it would end at 560, cut off.
  expect(y + height).toBeLessThan(553);
  await expect.poll(async () => (await button(mark, 'Next').boundingBox())!.y).toBeGreaterThan(0);
  await start.tap();
  await mark.waitFor({ state: 'detached' });
  await route(page, way.leadsTo).getByRole('tab').first().tap();
});
