import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { drag, mouseOn } from './support/pointers';
import { button, expectAccessible, openFragment, route, shown } from './support/screen';

const openClient = useClients();
const prompt =
  '桜並木の下で振り返る二人、柔らかい夕日の光、花びらが舞う、水彩画のような淡い色、遠くに海が見える丘';
/** The words of an older picture. */
const olderPrompt = '女の子, 着物, 花火, 夜';
const create = '/picture/create/';
const history = '/v2/picture/picture-create-histories/';

async function openPrompt(page: Page) {
  await openFragment(page, '#quick=create');
  await page.getByRole('tab', { name: 'Prompt' }).tap();
  return route(page, 'T2iGenerateRoute').getByRole('textbox').first();
}

test('two characters are chosen, described and sent as the screen shows them', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await openFragment(page, '#quick=create');

  const tab = (name: string) => page.getByRole('tab', { name }).tap();
  const checkbox = (name: string) => page.getByRole('checkbox', { name }).tap();
  await tab('Size');
  await tab("AI's Style");
  await button(page, /^Velmora 2/).tap();
  await tab('Size');
  await page.getByRole('button', { name: '2:3', pressed: true }).waitFor();
  await button(page, 'Other').tap();
  await button(page, /^Height/).tap();
  await page.getByRole('listbox', { name: 'Height' }).press('ArrowDown');
  await page.keyboard.press('Escape');
  await expectAccessible(page);

  await tab('Character');
  await checkbox('Two-shot Generation');
  await page.getByRole('button', { name: 'Please select two' }).waitFor();
  await button(page, 'レン').tap();
  await expectAccessible(page);
  // The choice alone, without a word, outlasts a notification.
  await openFragment(page, '#push={"type":"reply-from-character"}');
  await route(page, 'ChatRoomListRoute').and(shown(page)).waitFor();
  await page.goBack();
  await tab('Prompt');
  await page.getByLabel('Apply to All').fill(prompt);
  await page.getByLabel('Left').fill('smile');
  await page.getByLabel('Right').fill('grin');
  // Suggestions for the last word would cover the button.
  await page.getByLabel('Right').blur();
  await button(page, 'Swap').tap();
  await page.goBack();
  await button(page, /^Create with/).tap();
  await page.getByRole('status', { name: 'Creating' }).waitFor();

  const [order] = await service.requests('/v2/picture/multi-character-picture-create/');
  expect(order).toMatchObject({
    status: 200,
    body: {
      // The older model draws only one character, so the selection has moved to one that draws two.
      model: 3,
      width: 832,
      height: 1216,
      raw_whole_prompt: prompt,
      character_data: [
        { character_id: 2, prompt: 'grin', layout: 1 },
        { character_id: 1, prompt: 'smile', layout: 2 },
      ],
    },
  });
});

test('a mouse and keys scroll a new page, select a prompt and choose a size', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  const placeAfter = async (key: string) => {
    await page.keyboard.press(key);
    return page.evaluate(() =>
      Math.max(...[...document.querySelectorAll('*')].map((it) => it.scrollTop)),
    );
  };
  await expect.poll(() => placeAfter('PageDown')).toBeGreaterThan(400);
  expect(await placeAfter('Home'), 'another key would end a slow way').toBe(0);

  await openFragment(page, '#quick=create');
  const promptTab = page.getByRole('tab', { name: 'Prompt' });
  await promptTab.click();
  const field = route(page, 'T2iGenerateRoute').getByRole('textbox').first();
  await field.fill('A girl under a tree with lanterns');
  const { x, y, width } = (await field.boundingBox())!;
  await drag(mouseOn(page), [x + width - 20, y + 20], [x + 20, y + 20]);
  for (let times = 0; times < 30; times++) await page.keyboard.down('ArrowLeft');
  await page.keyboard.up('ArrowLeft');
  expect(await promptTab.getAttribute('aria-selected')).toBe('true');

  await page.getByRole('tab', { name: "AI's Style" }).click();
  await button(page, /^Velmora 2/).click();
  await page.getByRole('tab', { name: 'Size' }).click();
  await button(page, 'Other').click();
  await button(page, /^Height/).click();
  await page.getByRole('option', { name: '832' }).click();
  await page.getByRole('listbox').waitFor({ state: 'detached' });
  await button(page, /^Height\s*832/).waitFor();
});

test('an unsent prompt outlasts a hidden client that the phone has ended', async () => {
  const { page, context } = await openClient({ signedInAs: 'member@example.com' });
  const openWindow = async () => {
    const window = await context.newPage();
    await window.goto('/');
    return window;
  };
  const turn = (window: Page, state: DocumentVisibilityState) =>
    window.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  const field = await openPrompt(page);
  await field.fill('Given up');
  await turn(page, 'hidden');
  const other = await openWindow();
  const otherField = await openPrompt(other);
  expect(await otherField.inputValue()).toBe('');
  await otherField.fill(prompt);
  await turn(other, 'hidden');
  // A window sees what another one has stored a moment later.
  const isStored = (text: string) => Object.values(localStorage).includes(JSON.stringify(text));
  await page.waitForFunction(isStored, prompt);
  await turn(page, 'visible');
  await field.fill('');
  await turn(page, 'hidden');
  // Closing the windows would give them notice.
  for (const window of [page, other]) {
    const ended = window.waitForEvent('crash');
    const session = await context.newCDPSession(window);
    session.send('Page.crash').catch(() => {});
    await ended;
  }

  const next = await openWindow();
  const nextField = await openPrompt(next);
  await expect.poll(() => nextField.inputValue()).toBe(prompt);
  await button(next, /^Create with/).tap();
  await next.getByRole('status', { name: 'Creating' }).waitFor();
  await next.reload();
  const lastField = await openPrompt(next);
  expect(await lastField.inputValue()).toBe('');

  await lastField.fill('Of somebody who has left');
  await next.evaluate(() => localStorage.setItem('velmora.preference.email', '"new@example.com"'));
  await turn(next, 'hidden');
  expect(await next.evaluate(isStored, 'Of somebody who has left')).toBe(false);
});

test('a prompt whose order was taken but not answered is not offered again', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  let isTaken = () => {};
  const taken = new Promise<void>((done) => {
    isTaken = done;
  });
  // The history is read while the order is being answered, and already has its picture.
  await page.route(`**${history}**`, (request) => taken.then(() => request.continue()));
  await page.route(`**${create}`, (order) => order.fetch().then(isTaken));
  await (await openPrompt(page)).fill(prompt);
  const read = page.waitForResponse((answer) => answer.url().includes(history));
  await button(page, /^Create with/).tap();
  await read;
  await page.reload();
  const field = await openPrompt(page);
  await page.waitForFunction(() => localStorage['velmora.preference.promptsInDoubt'] === '[]');
  expect(await field.inputValue()).toBe('');
  expect(await service.requests(create)).toHaveLength(1);
});

test('a prompt whose order was refused is offered at once', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await (await openPrompt(page)).fill(olderPrompt);
  await service.control('fail', { path: create, status: 400 });
  await button(page, /^Create with/).tap();
  await button(route(page, 'ErrorRoute'), 'Reload').waitFor();
  await page.route(`**${history}**`, () => {});
  await page.reload();
  const field = await openPrompt(page);
  await expect.poll(() => field.inputValue()).toBe(olderPrompt);
});

test('a prompt whose order has not arrived is offered once the history tells, in an empty field', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await (await openPrompt(page)).fill(olderPrompt);
  await page.route(`**${create}`, () => {});
  const sent = page.waitForRequest(`**${create}`);
  await button(page, /^Create with/).tap();
  await sent;
  await service.control('fail', { path: history, status: 500, times: 2 });
  await page.reload();
  let field = await openPrompt(page);
  await expect.poll(() => service.requests(history)).toHaveLength(3);
  await field.fill('stars');
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect.poll(() => service.requests(history)).toHaveLength(4);
  expect(await field.inputValue()).toBe('stars');

  await field.fill('');
  await page.reload();
  field = await openPrompt(page);
  await expect.poll(() => field.inputValue()).toBe(olderPrompt);
});

test('three lines of a prompt stay in sight above the keyboard of a phone that is held sideways', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await openFragment(page, '#quick=create');
  await page.getByRole('tab', { name: 'Prompt', exact: true }).tap();
  const field = shown(page).getByRole('textbox').first();
  await field.fill('a lighthouse\n'.repeat(9));
  const create = button(page, /^Create with/);
  await create.waitFor();
  await page.setViewportSize({ width: 844, height: 190 });
  await page.keyboard.type('at dusk');
  const seenLines = () =>
    field.evaluate((it) => {
      const { left, top, bottom } = it.getBoundingClientRect();
      const lineHeight = Number.parseFloat(getComputedStyle(it).lineHeight);
      const end = Math.min(bottom, innerHeight) - 1;
      let lines = 0;
      for (
        let y = end;
        y > top && document.elementFromPoint(left + 20, y) === it;
        y -= lineHeight
      ) {
        lines += 1;
      }
      return lines;
    });
  await expect.poll(seenLines).toBeGreaterThanOrEqual(3);
  await field.blur();
  await create.waitFor();
  await page.getByRole('tab', { name: 'Character', exact: true }).tap();
  await page.getByRole('checkbox', { name: 'Use character' }).focus();
  await create.waitFor();
});
