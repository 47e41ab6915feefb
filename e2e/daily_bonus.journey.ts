/*
 * Starts the client day after day in two time zones and takes the daily bonuses, then looks at the
 * item bag and at a second account on the same device. `start` moves the clocks of the service and
 * the browser together before it loads the page. For each day the loop works out which stamps and
 * how many diamonds must be shown, and it takes the dialogs in the order of `bonuses`.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { type Client, useClients } from './support/client';
import type { LocalService } from './support/local_service';
import { logIn } from './support/log_in';
import { chooseFromMenu, closeClient, expectAccessible } from './support/screen';

const openClient = useClients();

/**
 * Ten minutes more than a day, or 87,000,000 ms. Three steps make 72 hours and 30 minutes, which
 * is safely past a bonus's three days. In Tokyo the seven starts move from 05:00 to 06:00.
 */
const dayAndABit = (24 * 60 + 10) * 60 * 1000;

/**
 * The order counts: the dialogs are awaited in this sequence, and the first two are also picked by
 * index below.
 */
const bonuses = ['Start Dash!', 'Thank you!!!', 'During the Halloween event'];

test.each([
  {
    timezoneId: 'Asia/Tokyo',
    from: '2026-03-04T20:00:00Z',
    days: ['Thu', 'Fri', 'Sat', 'Sun', 'Mon', 'Tue', 'Wed'],
    times: ['expire at\n05:00 on 3/8', 'update at 09:00'],
  },
  {
    // The clocks go forward in the night to Sunday.
    timezoneId: 'America/New_York',
    from: '2026-03-07T20:00:00Z',
    days: ['Sat', 'Sun', 'Mon'],
    times: ['expire at\n16:00 on 3/10', 'update at 19:00'],
  },
])(
  'first starts of $days.length days in $timezoneId',
  async ({ timezoneId, from, days, times }) => {
    const prepare = (service: LocalService) => service.control('reset', { now: from });
    const client = await openClient({ timezoneId, prepare });
    const { page } = client;
    let week: string[] = [];
    for (const [index, today] of days.entries()) {
      // The weekly stamps begin again on Monday: Thu to Sun fill up to four, then Mon stands
      // alone.
      week = today === 'Mon' ? [today] : [...week, today];
      await start(client, Date.parse(from) + index * dayAndABit);
      if (index === 0) await logIn(page, 'new@example.com');
      for (const title of bonuses) {
        const dialog = page.getByRole('dialog', { name: title });
        const take = dialog.getByRole('button', { name: 'Get!!!' });
        await take.waitFor();
        const isRookie = title === bonuses[0];
        expect(await stampedDays(dialog)).toEqual(isRookie ? rookieDays(index + 1) : week);
        if (index === 0) await expectAccessible(page);
        if (index === 0 && title === bonuses[1]) {
          // In New York the first start is at 15:00 on 3/7. Three days of 72 hours end at 16:00 on
          // 3/10, an hour later by the clock because of the change to summer time.
          const text = await dialog.innerText();
          expect(times.filter((time) => !text.includes(time))).toEqual([]);
        }
        await take.tap();
        await page.clock.runFor(800);
      }
      if (index === 2) await takeRewardAndNews(page);
      if (index === 6) await page.getByRole('button', { name: 'Receive later' }).tap();
      // Each bonus expires after three days, the reward of the third day after almost four.
      const diamonds = [50, 100, 165, 165, 165, 165, 150][index];
      await page.getByRole('banner').getByText(String(diamonds), { exact: true }).waitFor();
      await page.getByRole('dialog', { name: 'Velmora' }).waitFor({ state: 'detached' });
    }
  },
);

/**
 * The old page is closed first, and both clocks are set before the new one loads, because the
 * client asks for its bonuses while it starts.
 */
async function start({ page, service }: Client, time: number): Promise<void> {
  await closeClient(page);
  await service.control('time', { now: new Date(time).toISOString() });
  await page.clock.install({ time });
  await page.goto('/');
}

function stampedDays(dialog: Locator): Promise<readonly string[]> {
  // `has` is matched inside each list item, so this locator must be built from the page and not
  // from the dialog.
  const stamp = dialog.page().getByRole('img', { name: 'Received' });
  return dialog.getByRole('listitem').filter({ has: stamp }).allInnerTexts();
}

function rookieDays(count: number): readonly string[] {
  return Array.from({ length: count }, (_, index) => `Day ${index + 1}`);
}

async function takeRewardAndNews(page: Page): Promise<void> {
  const quest = page.getByRole('dialog', { name: 'Congratulations' });
  await quest.getByText('3 Days of Consecutive Login').waitFor();
  await expectAccessible(page);
  await quest.getByRole('button', { name: 'Get!!!' }).tap();
  const reward = page.getByRole('dialog', { name: 'Received Rewards!' });
  await reward.getByRole('button', { name: 'OK' }).tap();
  const news = page.getByRole('dialog', { name: 'The voting has begun' });
  await news.getByRole('button', { name: 'OK' }).tap();
}

test("the bag holds the day's gifts, and a second account here is told that they are gone", async () => {
  const { page } = await openClient();
  await page.goto('/');
  await logIn(page, 'staff@example.com');
  await page.getByRole('dialog', { name: 'Thank you!!!' }).getByRole('button').tap();
  await page.getByRole('dialog', { name: 'During the Halloween' }).getByRole('button').tap();
  await page.getByRole('button', { name: 'My Page' }).tap();
  await chooseFromMenu(page, 'Item Bag');
  await page.getByRole('listitem').filter({ hasText: '🍓Candy' }).getByText('×3').waitFor();
  await expectAccessible(page);
  await page.goBack();
  await chooseFromMenu(page, 'Information');
  await page.getByRole('button', { name: 'Logout' }).tap();
  // The confirmation has a Logout button of its own, so the search is narrowed to the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Logout' }).tap();

  await logIn(page);
  await page.getByText("Another account on this device has already received today's").waitFor();
  await expectAccessible(page);
});
