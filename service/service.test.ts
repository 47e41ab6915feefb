import { expect, test } from 'vitest';
import { ask, signIn, withService } from './testing';

withService();

const advance = (hours: number) =>
  ask('/_control/time', { json: { advanceSeconds: hours * 60 * 60 } });

const textToImage = {
  model: '3',
  style: '1',
  style_id: '1',
  steps: '28',
  scales: '7',
  beauty_scope: '0.0',
  text: 'girl, sea',
  raw_text: '女の子、海',
  negative_text: '',
  raw_negative_prompt: '',
  is_default_negative_prompts: 'true',
  size: '832,1216',
  avatar: '0',
  has_ticket: 'true',
  is_translated: 'true',
  has_ticket_count: '3',
  is_translation_success: 'true',
  style_source_image_urls: '',
  style_extraction_scale: '0.6',
  is_ios: 'false',
};

test('a refresh token outlives its replacement by a minute, an access token also a logout', async () => {
  const renew = (refresh: string) => ask('/api/token/refresh/', { form: { refresh } });
  const first = await signIn();
  await renew(first.refresh);
  await advance(24);
  // The client was closed before it could store the new tokens.
  const second = await renew(first.refresh);
  expect(second.status).toBe(200);
  expect((await ask('/profile/me/', { token: second.body.access })).status).toBe(200);
  expect((await renew(first.refresh)).status).toBe(200);
  await advance(0.02);
  expect((await renew(first.refresh)).status).toBe(401);
  expect((await renew('null')).status).toBe(401);

  const { access } = second.body;
  expect((await ask('/logout/', { token: access })).text).toBe('{"message":"OK"}');
  const deletion = { token: access, form: { email: 'member@example.com' } };
  expect((await renew(second.body.refresh)).status).toBe(401);
  expect((await ask('/profile/me/', { token: access })).status).toBe(200);
  await advance(2);
  expect((await ask('/user/delete/', deletion)).status).toBe(401);
});

test('sign-up asks for a good password, a free address and the mailed code', async () => {
  const form = {
    email: 'aki@example.com',
    password1: 'p4ssword!',
    password2: 'p4ssword!',
    language: 'ja',
  };
  const refused: [Partial<typeof form>, string][] = [
    [{ email: 'aki' }, '"email":["Enter a valid email address."]'],
    [{ email: 'member@example.com' }, 'A user is already registered with this e-mail address.'],
    [{ password1: 'abc1' }, 'This password is too short'],
    [{ password1: 'abcd1234' }, 'This password is too common.'],
    [{ password1: '9182736450' }, 'This password is entirely numeric.'],
  ];
  for (const [change, text] of refused) {
    const answer = await ask('/rest-auth/signup/', { form: { ...form, ...change } });
    expect(answer.status).toBe(400);
    expect(answer.text).toContain(text);
  }
  expect((await ask('/rest-auth/signup/', { form })).status).toBe(201);
  expect(
    (await ask('/api/token/', { form: { email: form.email, password: form.password1 } })).status,
  ).toBe(401);

  const [{ code }] = (await ask('/_control/mail')).body;
  const confirm = (typed: string) =>
    ask('/confirmcode/', { form: { email: form.email, code: typed } });
  expect((await confirm(code === '0000' ? '1111' : '0000')).text).toBe('{"message":"NG"}');
  expect((await confirm(code)).text).toBe('{"message":"OK"}');
  expect((await signIn(form.email, form.password1)).access).toBeTruthy();
});

test('long addresses get user names of their own, which the service accepts', async () => {
  const long = 'maximiliane.schoenberger-hofmann';
  for (const email of [`${long}@example.com`, `${long}@example.org`]) {
    const password1 = 'p4ssword!';
    const form = { email, password1, password2: password1, language: 'en' };
    await ask('/rest-auth/signup/', { form });
    const [{ code }] = (await ask('/_control/mail')).body;
    await ask('/confirmcode/', { form: { email, code } });
    const { access: token } = await signIn(email, password1);
    const { username } = (await ask('/profile/me/', { token })).body;
    const birthday = { year: '2000', month: '1', day: '2' };
    const profile = { username, name: username, bio: '', link: '', ...birthday };
    expect((await ask('/profile/edit/', { token, form: profile })).status).toBe(200);
  }
});

test('a picture takes its price, waits, appears, and lands in the history', async () => {
  const { access: token } = await signIn();
  await ask('/_control/balance', {
    json: { email: 'member@example.com', exp: 20, super: 5, ticket: 1 },
  });
  const order = { token, form: textToImage };

  const { body } = await ask('/picture/create/', order);
  const balance = async () =>
    (await ask('/ticket/get/', { token, form: { is_ios: 'false' } })).body;
  expect(await balance()).toMatchObject({ exp: 20, super: 5, ticket: 0 });
  await ask('/picture/create/', order);
  expect(await balance()).toMatchObject({ exp: 12, super: 5, ticket: 0 });

  const file = `/picture/${body.picture_id}.png`;
  expect((await ask(file, { method: 'HEAD' })).status).toBe(404);
  await ask('/_control/time', { json: { advanceSeconds: 10 } });
  expect((await ask(file, { method: 'HEAD' })).status).toBe(200);
  const history = await ask('/v2/picture/picture-create-histories/?page=1', { token });
  expect(history.body.results[1]).toMatchObject({
    s3: expect.stringContaining(file),
    generate_method: 't2i',
  });
});

test('generation refuses as clients expect it, and takes nothing for it', async () => {
  const { access: token } = await signIn();
  const create = (change: Record<string, string>) =>
    ask('/picture/create/', { token, form: { ...textToImage, ...change } });
  await ask('/_control/balance', {
    json: { email: 'member@example.com', exp: 7, super: 0, ticket: 0 },
  });

  expect((await create({ size: '832,1210' })).text).toContain(
    'width and height must be multiples of 8',
  );
  expect((await create({ size: '640,640' })).text).toContain('this size is not available');
  expect((await create({ text: 'naked' })).body).toEqual({ safe: false });
  const poor = await create({});
  expect([poor.status, poor.text]).toEqual([
    400,
    expect.stringContaining('You do not have ticket'),
  ]);
  await ask('/_control/settings', { json: { queueLimit: 0 } });
  expect((await create({})).body).toEqual({ error: 'Queue is over limit' });
  expect((await ask('/ticket/get/', { token, form: { is_ios: 'false' } })).body.exp).toBe(7);
});

test('a picture that is never finished gives its diamonds back', async () => {
  const { access: token } = await signIn();
  await ask('/_control/balance', {
    json: { email: 'member@example.com', exp: 5, super: 5, ticket: 0 },
  });
  await ask('/_control/settings', { json: { failingPictures: 1 } });
  const balance = async () =>
    (await ask('/ticket/get/', { token, form: { is_ios: 'false' } })).body;
  await ask('/picture/create/', { token, form: textToImage });
  expect(await balance()).toMatchObject({ exp: 0, super: 2 });
  await ask('/_control/time', { json: { advanceSeconds: 10 } });
  expect(await balance()).toMatchObject({ exp: 5, super: 5 });
  const [latest] = Object.values((await ask('/notification/', { token })).body);
  expect(latest).toMatchObject({ refund_history: { total_exp: 5, total_super: 3 } });
});

test('the bonus comes once a day and once a device, and three days in a row clear a quest', async () => {
  const { access: token } = await signIn('new@example.com');
  const device = { method: 'PUT', json: { device_id: 'phone', language: 'en' } };
  const dist = (signedIn: string) => ask('/ticket/dist/', { token: signedIn, json: { email: '' } });
  await ask('/_control/settings', { json: { accessTokenSeconds: 10 ** 7 } });
  const { access } = await signIn('new@example.com');
  const other = (await signIn()).access;
  for (const user of [token, other]) await ask('/user/initial/', { ...device, token: user });

  const first = (await dist(access)).body;
  expect(first).toMatchObject({ supply: true, mission: null });
  expect(first.ticket.map(([name]: [string]) => name)).toEqual(['Login Bonus', 'Rookie Bonus']);
  expect((await dist(access)).body).toEqual({ supply: false });
  expect((await dist(other)).body.error).toBe('ALREADY_TAKEN_BY_ANOTHER_USER_FROM_SAME_DEVICE');
  await advance(24);
  await dist(access);
  await advance(24);
  const third = (await dist(access)).body;
  expect(third.mission).toMatchObject({ mission_type: 'CONSECUTIVE_LOGIN', status: 'ACHIEVED' });

  const receive = () =>
    ask(`/quest/mission_states/${third.mission.mission_state_id}/`, {
      method: 'PATCH',
      token: access,
      form: { reward_received: 'true' },
    });
  expect([(await receive()).status, (await receive()).status]).toEqual([200, 400]);
});

test('free tickets come back at every even hour of UTC, up to the limit of the level', async () => {
  await ask('/_control/time', { json: { now: '2030-01-01T13:59:00Z' } });
  await ask('/_control/settings', { json: { accessTokenSeconds: 10 ** 7 } });
  const { access: token } = await signIn('new@example.com');
  const tickets = async () =>
    (await ask('/ticket/get/', { token, form: { is_ios: 'false' } })).body.ticket;
  await ask('/_control/balance', { json: { email: 'new@example.com', ticket: 0 } });
  expect(await tickets()).toBe(0);
  await ask('/_control/time', { json: { advanceSeconds: 60 } });
  expect(await tickets()).toBe(1);
  await advance(24);
  expect(await tickets()).toBe(3);
});
