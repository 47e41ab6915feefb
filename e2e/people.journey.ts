/*
 * Follows the dealings between people, from following and asking to blocking, and then the editing
 * of one's own profile. The first test carries one count of followed people through its steps, so
 * their order matters: 8 at the start, 10 after two follows, 9 after a block. Failures set through
 * `service` hit the next matching request, and the tests repeat the same action to see it succeed.
 * The last test looks into the bio field itself, at its length, undo, caret and the place of its
 * letters.
 */
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import {
  button,
  chooseFromMenu,
  expectAccessible,
  openPageOf,
  route,
  shown,
  tab,
} from './support/screen';

const openClient = useClients();

test('somebody follows, asks a private account, blocks and unblocks', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'My Page').tap();
  const own = route(page, 'NewMyUserRouteRoute');
  await button(own, '8 Following').waitFor();
  await expectAccessible(page);

  await button(own, /\d Follower/).tap();
  const followers = route(page, 'FollowerRoute');
  const row = (name: string) => followers.getByRole('listitem').filter({ hasText: name });
  await service.control('fail', { path: '/follow/', status: 500 });
  await button(row('@yume_aoi'), 'Follow').tap();
  await page.getByText('An error has occurred').waitFor();
  await button(row('@yume_cosmos'), 'Follow').tap();
  await button(row('@yume_cosmos'), 'Following').waitFor();
  // The failed row must offer 'Follow' again and must not be changed by the success of the other
  // row.
  await button(row('@yume_aoi'), 'Follow').waitFor();
  await expectAccessible(page);

  // The tenth follow achieves a quest, and also shows in the list below.
  await button(row('@yume_aoi'), /@yume_aoi/).tap();
  // A locator is resolved anew at each use, so `other` stands for whichever person's page is open
  // at the time.
  const other = route(page, 'UserRouteRoute');
  await button(other, 'Follow').tap();
  await button(page.getByRole('dialog'), /later/i).tap();
  await button(other, '1 Follower').waitFor();
  await page.goBack();
  await button(row('@yume_aoi'), 'Following').waitFor();
  await page.goBack();
  // 8 and two successful follows make 10. The failed one must not have been counted.
  await button(own, '10 Following').waitFor();

  await openPageOf(page, 'secret_garden');
  await other.getByText('this account is private').waitFor();
  await button(other, 'Follow').tap();
  await button(other, 'Requested').waitFor();
  await expectAccessible(page);
  await page.goBack();
  // Without this wait, `other` could still match the page being closed when the same person is
  // opened again.
  await other.waitFor({ state: 'detached' });
  await openPageOf(page, 'secret_garden');
  // The request is still known after reopening the page, and tapping it withdraws it.
  await button(other, 'Requested').tap();
  await button(other, 'Follow').waitFor();
  await page.goBack();
  await other.waitFor({ state: 'detached' });

  // A post in a tab may be by the blocked person, so it is closed as well.
  const post = route(page, 'PostRoute');
  await tab(page, 'Gallery').tap();
  // The button is no ancestor of the picture: the path climbs two levels from the picture and
  // takes the button found there.
  await page.locator('[data-hero*="-mika-moon-"]').first().locator('xpath=../../button').tap();
  await post.waitFor();
  await openPageOf(page, 'mika.moon');
  await other.getByRole('listitem').first().waitFor();
  await chooseFromMenu(page, 'Block');
  await other.waitFor({ state: 'detached' });
  await post.waitFor({ state: 'detached' });
  await tab(page, 'My Page').tap();
  // 10 less the blocked person makes 9, so blocking also ends the following.
  await button(own, '9 Following').waitFor();
  await openPageOf(page, 'mika.moon');
  await button(other, 'Unblock').waitFor();
  // `count()` doesn't wait, so 'Unblock' is awaited first to be sure that the page has loaded.
  expect(await other.getByRole('listitem').count()).toBe(0);
  await button(other, 'Unblock').tap();
  await button(page.getByRole('dialog'), 'Unblock').tap();
  await button(other, 'Follow').waitFor();
  await other.getByRole('listitem').first().waitFor();
  await button(other, 'Luna').waitFor();
  // 'Luna' has been awaited, so the characters are there and a missing 'Nocturne' is not merely
  // late. It appears after the follow below.
  expect(await button(other, 'Nocturne').count(), 'a character for followers').toBe(0);
  await button(other, 'Follow').tap();
  await button(other, 'Nocturne').waitFor();

  // Lists the follows in the order they were sent, the failed one included. Withdrawing the
  // request and unblocking add nothing to this path.
  const followed = (await service.requests('/follow/')).map(({ body, status }) => [body, status]);
  expect(followed).toEqual([
    [{ username: 'yume_aoi' }, 500],
    [{ username: 'yume_cosmos' }, 200],
    [{ username: 'yume_aoi' }, 200],
    [{ username: 'secret_garden' }, 200],
    [{ username: 'mika.moon' }, 200],
  ]);
});

test('a new member edits their profile, and their old name then names nobody', async () => {
  const { page, service } = await openClient({ signedInAs: 'new@example.com' });
  await tab(page, 'My Page').tap();
  await button(shown(page), 'Edit Profile').tap();
  const form = route(page, 'EditProfileRoute');
  const username = form.getByRole('textbox', { name: 'Username' });
  // Each wanted name is refused with its own message, and the form must stay open for the next
  // one.
  for (const [wanted, refusal] of [
    ['hana_draws', 'already taken'],
    ['no spaces', 'can only contain'],
  ] as const) {
    await username.fill(wanted);
    await button(form, 'Save').tap();
    await form.getByText(refusal).waitFor();
  }
  await expectAccessible(page);

  await username.fill('nova');
  await form.getByRole('textbox', { name: 'Bio' }).fill('Hello @newcomer ');
  await form.getByRole('textbox', { name: 'Link' }).fill('example.com/nova');
  await service.control('fail', { path: '/profile/edit/', status: 500 });
  await button(form, 'Save').tap();
  await page.getByText('An error has occurred').waitFor();
  // Nothing is typed again after the failure, so the form must have kept its contents.
  await button(form, 'Save').tap();
  await button(page.getByRole('dialog'), /later/i).tap();
  expect((await service.requests('/profile/edit/')).at(-1)?.body).toEqual({
    username: 'nova',
    name: 'Newcomer',
    bio: 'Hello @newcomer',
    link: 'https://example.com/nova',
    year: '2000',
    month: '1',
    day: '1',
  });

  await page.getByRole('heading', { name: 'nova' }).waitFor();
  // The mention in the bio still carries the former name, which belongs to nobody since the change
  // to `nova`.
  await button(route(page, 'NewMyUserRouteRoute'), '@newcomer').tap();
  await page.getByText('No results found').waitFor();
});

test('a nearly full bio keeps its end, its undo, and the caret at the letter that was tapped', async () => {
  const { page, context } = await openClient({ signedInAs: 'new@example.com' });
  await tab(page, 'My Page').tap();
  await button(shown(page), 'Edit Profile').tap();
  const bio = route(page, 'EditProfileRoute').getByRole('textbox', { name: 'Bio' });
  // With nothing selected, `selectionEnd` is the position of the caret.
  const caret = () => bio.evaluate((field: HTMLTextAreaElement) => field.selectionEnd);
  // 3 + 191 + 3 = 197 characters, which leaves room for three more in a field that takes 200.
  const old = `Hi ${'.'.repeat(191)}end`;
  const keyboard = await context.newCDPSession(page);
  const compose = async () => {
    const word = { text: 'にほんご', selectionStart: 4, selectionEnd: 4 };
    // Four composed characters make 201 for a moment. The text that replaces them must be cut to
    // the three that fit, `日本語`, and the end of the old text must stay.
    await keyboard.send('Input.imeSetComposition', word);
    await page.keyboard.insertText('日本語で');
  };
  for (const [inserted, insert] of [
    ['Hi ', () => page.keyboard.press('Control+V')],
    ['日本語', compose],
  ] as const) {
    await bio.fill(old);
    // Copies all 197 characters and puts the caret at the start. Of the pasted text only the first
    // three, 'Hi ', have room.
    await page.keyboard.press('Control+A');
    await page.keyboard.press('Control+C');
    await page.keyboard.press('Control+Home');
    await insert();
    expect(await bio.inputValue()).toBe(inserted + old);
    // The caret must stand right after the three inserted characters, not at the end of the field.
    expect(await caret()).toBe(3);
    await page.keyboard.press('Control+Z');
    expect(await bio.inputValue()).toBe(old);
  }

  // 196 and the four letters of `dont` make exactly 200. The corrected `don't` would make 201, so
  // the field must end in `dont` and not in a cut-off `don'`.
  await bio.fill('.'.repeat(196));
  await keyboard.send('Input.imeSetComposition', {
    text: 'dont',
    selectionStart: 4,
    selectionEnd: 4,
  });
  await page.keyboard.insertText("don't");
  expect(await bio.inputValue(), 'a correction that does not fit').toMatch(/\.dont$/);

  // A text area doesn't tell where its letters are, so the place is measured in the copy of the
  // text that follows it. The point lies one pixel inside the left edge of the word's first
  // letter, at half its height. The word must occur in the field, as a position of -1 makes
  // `setStart` throw.
  const placeOf = (word: string) =>
    bio.evaluate((field: HTMLTextAreaElement, word) => {
      const letter = document.createRange();
      const copy = field.nextElementSibling!.querySelector('span')!.firstChild!;
      letter.setStart(copy, field.value.indexOf(word));
      letter.setEnd(copy, field.value.indexOf(word) + 1);
      const { left, top, height } = letter.getBoundingClientRect();
      return { x: left + 1, y: top + height / 2 };
    }, word);
  // Evenly broken lines would break elsewhere in the visible copy than in the field.
  const text =
    'I paint quiet towns and skies in watercolour, mostly after rain, and sometimes the small shops that nobody ';
  await bio.fill(text);
  const { x, y } = await placeOf('shops');
  // A click near the left edge of a letter puts the caret before it, so the index of 's' is
  // expected.
  await page.mouse.click(x, y);
  expect(await caret()).toBe(text.indexOf('shops'));

  await bio.fill('אני Mika!');
  // Written from right to left, the final '!' lands left of the first Hebrew letter. From left to
  // right it would be the other way round.
  expect((await placeOf('!')).x, 'a Hebrew text begins on the right').toBeLessThan(
    (await placeOf('אני')).x,
  );
});
