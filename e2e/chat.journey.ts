/*
 * Tests chatting from a newcomer's first message to rooms of several hundred, with a service whose
 * replies, failures, clock and sockets the tests control. The first test follows the text in the
 * message field through failed sending, editing and a used-up daily allowance. The second counts
 * the open sockets while rooms are entered, cut off and left, down to none after logout. The third
 * scrolls through a long room and checks that few rows are drawn and that a new message doesn't
 * shift the reader's place.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import type { LocalService } from './support/local_service';
import { button, chooseFromMenu, expectAccessible, route, shown, tab } from './support/screen';

const openClient = useClients();
const email = 'member@example.com';

/**
 * Expects the "Let's go!" dialog, so it suits only the first room a client opens. The returned
 * locator is looked up anew at each use and therefore also serves for rooms opened later.
 */
async function openFirstRoom(page: Page, name: RegExp): Promise<Locator> {
  await tab(page, 'Chat').tap();
  await button(page.getByRole('listitem'), name).tap();
  await button(page, "Let's go!").tap();
  return route(page, 'ChatRoomRoute');
}

/**
 * Polls because sockets open and close some time after the tap that causes it.
 */
function expectSockets(service: LocalService, open: number): Promise<void> {
  return expect.poll(() => service.control('chat/sockets', { email })).toEqual({ open });
}

test('a newcomer finds a character, talks, corrects a reply, runs out and refills', async () => {
  const email = 'new@example.com';
  const { page, service } = await openClient({
    signedInAs: email,
    // The tabs fetch the balance and the day's count as soon as they open.
    prepare: async (service) => {
      await service.control('config', { is_quest_open: false });
      // At 149 exactly one more message goes through; the Send after that leads to the offer to
      // refill.
      await service.control('chat/count', { email, count: 149 });
      await service.control('balance', { email, exp: 10 });
    },
  });
  // Holds the reply back for ten minutes of the service's time, so the waiting dots stay until the
  // clock is advanced by the same 600 seconds.
  await service.control('settings', { replySeconds: 600 });
  await tab(page, 'Chat').tap();
  await button(page, 'Start chatting').tap();
  await button(page, 'ほかのキャラクターを探す').tap();
  const luna = page.getByRole('article').filter({ hasText: 'Luna' });
  await button(luna, 'Read more').tap();
  await button(luna, 'Close').waitFor();
  await expectAccessible(page);
  const scrollOn = async () => {
    await luna.evaluate((card) => card.parentElement!.scrollBy(300, 0));
    // count() answers at once without waiting, so each poll scrolls the cards a little further
    // until Vesper is among them.
    return button(page, 'Vesper').count();
  };
  await expect.poll(scrollOn).toBe(1);
  await button(page, 'Vesper').tap();
  await button(shown(page), 'Message').tap();
  await button(page, "Let's go!").tap();

  const room = route(page, 'ChatRoomRoute');
  const field = room.getByRole('textbox');
  await service.control('fail', { path: '/chat/post/accept/', status: 0, times: 9 });
  await field.fill(' Anything for me? ');
  await button(room, 'Send').tap();
  await page.getByText('Failed to connect').waitFor();
  await service.control('fail', undefined, 'DELETE');
  // What could not be sent waits in its room.
  await page.goBack();
  // The old room has to be gone first, or the next steps could act on it instead of the reopened
  // one.
  await room.waitFor({ state: 'detached' });
  await button(shown(page), 'Message').tap();
  await button(room, 'Send').tap();
  await room.getByText('...').waitFor();
  // The text was typed with a space at both ends and must arrive without them.
  expect((await service.requests('/chat/post/accept/')).at(-1)?.body).toMatchObject({
    text: 'Anything for me?',
  });
  await service.control('time', { advanceSeconds: 600 });
  await room.getByText('...').waitFor({ state: 'detached' });
  await expectAccessible(page);

  await field.fill('Unsent');
  await button(room, 'Package first. Questions never.').click({ button: 'right' });
  await button(page.getByRole('dialog'), 'Edit message').tap();
  await field.fill('A slip');
  // Tapping this drops "A slip" and starts again from the original message. The typing that
  // follows goes to whatever has the focus, so it also proves that the field is focused with the
  // cursor at the end.
  await button(room, 'Edit message').tap();
  await page.keyboard.type(' Well, one.');
  await service.control('fail', { path: '/chat/chat/*', status: 500 });
  await button(room, 'Done').tap();
  // The first Done meets the failure, and the edit must survive it for the second to succeed.
  await button(room, 'Done').tap();
  await button(room, 'Package first. Questions never. Well, one.').waitFor();
  // The draft begun before the edit comes back once the edit is over.
  expect(await field.inputValue()).toBe('Unsent');

  await service.control('settings', { replySeconds: 0 });
  await button(room, 'Send').tap();
  await button(page, /^Refill 20 Chats/).tap();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The refill doesn't send the draft by itself. Of the 20 new chats this message uses one, which
  // leaves the 19 in the placeholder.
  await button(room, 'Send').tap();
  await room.getByPlaceholder('You can send 19 more messages today!').waitFor();
  await button(room, 'Tell me more.').waitFor();
  expect(await room.getByText('...').count()).toBe(0);

  // A message that fails while the next one is written comes back once the field is free.
  await service.control('delay', { path: '/chat/post/accept/', milliseconds: 500 });
  await service.control('fail', { path: '/chat/post/accept/', status: 500 });
  await field.fill('First');
  await button(room, 'Send').tap();
  await field.fill('Second');
  await page.getByText('Failed to connect').waitFor();
  await button(room, 'Send').tap();
  await room.getByText('Second').waitFor();
  expect(await field.inputValue()).toBe('First');
});

test('replies count on the tab, are not lost with the channel, and no socket stays', async () => {
  const { page, service } = await openClient({ signedInAs: email });
  const say = (character: string, text: string) =>
    service.control('chat/say', { email, character, text });
  await tab(page, 'Chat').getByText('3').waitFor();
  await say('Mio', 'Before anybody listened');
  // With the characters arriving late, the list of rooms is first drawn without them, and their
  // arrival must not push the rooms down.
  await service.control('delay', { path: '/character/list/', milliseconds: 500 });
  await tab(page, 'Chat').tap();
  const newest = page.getByText('Before anybody listened');
  const place = await newest.boundingBox();
  await button(route(page, 'ChatRoomListRoute'), 'Mio').waitFor();
  expect(await newest.boundingBox(), 'a room that moves is easily missed').toEqual(place);
  const room = await openFirstRoom(page, /^Luna/);
  // One socket is open outside the rooms and one more for the room on screen; leaving the room
  // brings the number back to one.
  await expectSockets(service, 2);
  await say('Mio', 'Meanwhile');

  await service.control('chat/sockets', { email, drop: true });
  // Sent while the sockets are down, so it can reach the room only if the client catches up after
  // reconnecting.
  await say('Luna', 'While you slept');
  await service.control('time', { advanceSeconds: 2 * 60 * 60 });
  await button(room, 'While you slept').waitFor();
  await expectSockets(service, 2);

  await button(room, 'Edit message').first().tap();
  await button(room, 'Settings').tap();
  await button(page, 'Delete').tap();
  await button(page.getByRole('dialog'), 'Delete').tap();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await expectAccessible(page);
  await button(route(page, 'ChatRoomSettingRoute'), 'Back').tap();
  await room.getByRole('listitem').first().waitFor({ state: 'detached' });
  // The edit has ended with its message: the field sends new ones again.
  await button(room, 'Send').waitFor();
  await button(room, 'Back').tap();
  await tab(page, 'Chat').getByText('3').waitFor();
  await expectSockets(service, 1);

  await button(page.getByRole('listitem'), /^Altair/).tap();
  // Altair's room offers a button to follow in place of the text field. A failed attempt must
  // leave that button usable, and success brings the field.
  await button(room, 'Follow the creator').waitFor();
  expect(await button(room, 'Edit message').count()).toBe(0);
  await service.control('fail', { path: '/follow/', status: 500 });
  await button(room, 'Follow the creator').tap();
  await page.getByText('An error has occurred').waitFor();
  await button(room, 'Follow the creator').tap();
  await room.getByRole('textbox').waitFor();
  await button(room, 'Back').tap();

  await tab(page, 'My Page').tap();
  await chooseFromMenu(page, 'Information');
  await button(page, 'Logout').tap();
  await button(page.getByRole('dialog'), 'Logout').tap();
  await expectSockets(service, 0);
});

test('a long room draws only what is near, and nothing moves under the reader', async () => {
  const { page, service } = await openClient({ signedInAs: email });
  await service.control('chat/history', { email, character: 'Mio', add: 280 });
  const room = await openFirstRoom(page, /^Mio/);
  const area = room.getByRole('main').locator('[tabindex="0"]');
  const rows = room.getByRole('listitem');
  // Positions count from the newest message, which is 1, up to the oldest, which is 400 here.
  const row = (position: number) => room.locator(`[aria-posinset="${position}"]`);
  const bottomOf = (row: Locator) => row.evaluate((row) => row.getBoundingClientRect().bottom);
  await row(1).waitFor();
  await expectSockets(service, 2);

  // The loop runs inside the browser. Scroll positions are negative in this area, so minus the
  // full height leads to the oldest end; the pause for a frame lets further rows load and be
  // drawn.
  await area.evaluate(async (area) => {
    while (Number(area.querySelector('li:last-child')!.ariaPosInSet) < 400) {
      area.scrollTop = -area.scrollHeight;
      await new Promise(requestAnimationFrame);
    }
  });
  await row(400).waitFor();
  expect(await rows.count()).toBeLessThan(30);

  // Rows still being loaded would move the measurement that follows.
  await room.getByRole('progressbar').waitFor({ state: 'detached' });
  await area.evaluate((area) => area.scrollBy(0, 200));
  const before = await bottomOf(row(394));
  await service.control('chat/say', { email, character: 'Mio' });
  await row(401).waitFor();
  // The new message takes position 1, so the row measured as 394 is now 395. A precision of -1
  // tolerates less than 5 pixels of difference.
  expect(await bottomOf(row(395))).toBeCloseTo(before, -1);
});
