import { expect, test } from 'vitest';
import { setFlags, useClients } from './support/client';
import { orderPicture, postFromFloatingWindow } from './support/pictures';
import { button, expectAccessible, route, tab } from './support/screen';

const openClient = useClients();

test('a new member publishes a picture, finds it, edits, pins and deletes it', async () => {
  const { page, service } = await openClient({ signedInAs: 'new@example.com' });
  await setFlags(page, 'hasNotPostedYet', 'shouldShowPostSettingsTutorial');
  await tab(page, 'Gallery').tap();
  await page.getByRole('tab', { name: 'New' }).tap();
  await tab(page, 'Create').tap();
  await orderPicture(page, 'castle, sunset, clouds');
  await service.control('time', { advanceSeconds: 60 });
  await button(page.getByRole('dialog', { name: 'Try posting' }), 'OK').tap();

  const settings = route(page, 'PostSettingsRoute');
  const caption = page.getByLabel('Description');
  expect(await caption.inputValue()).toBe('#firstpost');
  await caption.fill('My castle #firstpost #夕焼け');
  await page.getByLabel('Word Visibility').selectOption('Public');
  await button(settings, 'Connect with X').waitFor();
  await expectAccessible(page);
  await button(settings, 'Post').dblclick();

  await page.getByRole('heading', { name: 'Congratulations on your first post!' }).waitFor();
  await expectAccessible(page);
  expect(await service.requests('/picture/post/')).toMatchObject([
    {
      status: 200,
      body: {
        caption: 'My castle #firstpost #夕焼け',
        is_edit: 'false',
        prompt_status: '2',
        is_post_x: 'false',
        json: '{"hashtags":["firstpost","夕焼け"]}',
      },
    },
  ]);
  await page.goBack();
  await button(page.getByRole('dialog'), 'Close').tap();
  await button(page, 'Receive later').tap();
  await button(page.getByRole('dialog', { name: 'Invite condition met!' }), /^Receive/).tap();

  const home = route(page, 'HomeRoute');
  await button(home, /^Newcomer: My castle/).tap({ trial: true });
  await tab(page, 'My Page').tap();
  const ownPage = route(page, 'NewMyUserRouteRoute');
  await button(ownPage, /^Newcomer: My castle/).tap();

  const post = route(page, 'PostRoute');
  const choose = async (entry: string) => {
    await button(post, 'Actions').first().tap();
    await button(page.getByRole('dialog'), entry).tap();
  };
  await choose('Post Settings');
  await caption.fill('My palace #sky');
  await service.control('fail', { path: '/picture/update/*', status: 500 });
  await button(page, 'Save').tap();
  await page.getByText('An error has occurred').waitFor();
  await button(page, 'Save').tap();
  await button(post, '#sky').waitFor();

  await choose('Pin to profile');
  await page.getByText('The post has been pinned').waitFor();
  await page.goBack();
  await tab(page, 'Gallery').tap();
  await button(home, /^Newcomer: My palace/).tap();
  await button(post, 'Actions').first().tap();
  await button(page, 'Unpin from profile').waitFor();
  await button(page.getByRole('dialog'), 'Delete').tap();
  await button(page.getByRole('dialog', { name: 'delete this post?' }), 'Delete').tap();

  await post.waitFor({ state: 'detached' });
  await expect.poll(() => button(home, /^Newcomer:/).count()).toBe(0);
  await tab(page, 'My Page').tap();
  await ownPage.waitFor();
  expect(await button(ownPage, /^Newcomer:/).count()).toBe(0);
});

test('posting from the floating window closes only that, also after a lost connection', async () => {
  const { page, service } = await openClient({ signedInAs: 'sora@example.com' });
  await tab(page, 'Gallery').tap();
  const feed = page.getByRole('tabpanel', { name: 'For You' }).locator('[tabindex="0"]').first();
  const scrollOn = () =>
    feed.evaluate((area) => {
      area.scrollBy(0, 2000);
      return area.scrollTop;
    });
  await expect.poll(scrollOn).toBeGreaterThan(3000);
  await tab(page, 'Create').tap();
  await postFromFloatingWindow(page, service, 'sea, sunrise');

  await page.getByLabel('Description').fill('Good morning @sora');
  await page.getByRole('button', { name: /@sora_no_iro/ }).tap();
  await page.getByText('Do you want to post on X?').waitFor();
  const submit = button(route(page, 'PostSettingsRoute').locator('header'), 'Post');
  // More than once, because browsers repeat a request whose connection was cut.
  await service.control('fail', { path: '/picture/post/', status: 0, times: 9 });
  await submit.tap();
  await page.getByText('An error has occurred').waitFor();
  await service.control('fail', undefined, 'DELETE');
  await submit.tap();

  await button(page.getByRole('dialog'), 'Close').tap();
  const form = route(page, 'T2iGenerateRoute');
  expect(await form.getByRole('textbox').first().inputValue()).toBe('sea, sunrise');
  await button(form, 'Back').tap();
  await route(page, 'HomeRoute')
    .getByRole('button', { name: /Good morning/ })
    .waitFor();
  await expect.poll(() => feed.evaluate((area) => area.scrollTop)).toBe(0);
  await route(page, 'PostSettingsRoute').waitFor({ state: 'detached' });
  expect((await service.requests('/picture/post/')).at(-1)).toMatchObject({
    status: 200,
    body: { caption: 'Good morning @sora_no_iro ', prompt_status: '1', is_post_x: 'true' },
  });
});
