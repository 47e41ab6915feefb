/*
 * Follows a design over HTTP and sockets from an ordered picture to a confirmed design, a
 * character and its re-design, with the refusals on the way. `fieldsOf` turns a design into
 * request fields, and `person` signs somebody in and wraps the calls made with their token. A
 * confirmed design yields an `avatar_id`, which a later `register` call turns into a character.
 * The service's clock is moved with `advance`, but drawing takes real time after that, so sockets
 * are polled for pictures.
 */
import { expect, test } from 'vitest';
import { categoryNames } from './seed/design_options';
import { ask, listen, signIn, withService } from './testing';
import { type Design, defaultDesign, designOf } from './world/design';

withService();

/** Pictures are really drawn, which takes long on a busy machine. */
const DRAWN = { timeout: 4000 };

const elf = designOf({ ears: 'elf', hair: ['teal', 'rose'], dye: 'tips', eyes: ['red', 'blue'] });

/**
 * Every category gets a key, with an empty list where the design has no option of it. Two hair
 * colours stay two ids under one key, in the design's order.
 */
function fieldsOf(design: Design) {
  const idsIn = (name: string) => design.filter((o) => o.category === name).map((o) => o.id);
  return Object.fromEntries(categoryNames.map((name) => [name.toLowerCase(), idsIn(name)]));
}

const advance = (advanceSeconds: number) => ask('/_control/time', { json: { advanceSeconds } });
const order = (json: unknown) => ask('/character/avatar-create/', { json });

async function person(email = 'new@example.com') {
  const { access: token } = await signIn(email);
  const post = (path: string, form: Record<string, string> = {}) => ask(path, { token, form });
  const send = async (path: string, design: Design, pictureId?: string) => {
    // The order takes id lists as JSON, but a form holds only strings: ids 3 and 7 become "3,7",
    // and an empty list becomes an empty string.
    const fields = Object.entries(fieldsOf(design)).map(([name, ids]) => [name, ids.join()]);
    const picture_id = pictureId ?? (await order(fieldsOf(design))).body.picture_id;
    return post(path, { ...Object.fromEntries(fields), picture_id });
  };
  return {
    post,
    get: async (path: string) => (await ask(path, { token })).body,
    confirm: (design = elf, id?: string) => send('/character/design-confirm/', design, id),
    quickRegister: (design = elf, id?: string) => send('/character/quick-register/', design, id),
    // `more` is spread last: a `character_id` in it makes the call a re-design, and an
    // `avatar_name` replaces 'Io'.
    register: (avatarId: number, more = {}) =>
      post('/character/design-register/', { avatar_id: `${avatarId}`, avatar_name: 'Io', ...more }),
    fromPicture: (path: string) =>
      ask('/character/avatar-create-from-image/', { token, json: { s3_url: `http://x${path}` } }),
    rename: (id: number, name: string) =>
      post('/character/name/', { character_id: `${id}`, avatar_name: name }),
    detail: async (id: number) =>
      (await post('/character/detail/', { character_id: `${id}` })).body,
    count: async () => (await post('/avatar/generate_counts')).body.generate_count,
  };
}

const idsOf = (design: Design) => design.map(({ id }) => id);
const savedIds = (detail: { prompts: { prompt_id: number }[] }) =>
  detail.prompts.map((option) => option.prompt_id);

test("a guest's picture waits for a listener and is sent once, unless it is one that never comes", async () => {
  await ask('/_control/settings', { json: { failingDesigns: 1 } });
  const channel = async () => `/ws/character/${(await order(fieldsOf(elf))).body.picture_id}/`;
  // The orders go out one after another, so the single failure set above falls on the first,
  // `lost`. Sent together, they would leave open which picture fails.
  const [lost, late, early] = [await channel(), await channel(), await channel()];
  const [lostFrames, earlyFrames] = [await listen(lost), await listen(early)];
  await advance(60);
  await expect.poll(earlyFrames, DRAWN).toHaveLength(1);

  // Nobody listened when this picture was finished, so it has been kept for the first listener.
  const [frame, ...more] = await (await listen(late))();
  expect(late).toContain(frame?.picture_id);
  // A WebP file starts with 'RIFF' in bytes 0 to 3 and a size in 4 to 7; 'WEBP' follows in 8 to
  // 11, as the end index 12 is exclusive.
  expect(Buffer.from(frame?.file_data ?? '', 'base64').toString('ascii', 8, 12)).toBe('WEBP');
  expect([more, await lostFrames()]).toEqual([[], []]);
  // Sending uses a picture up: a second listener on the same channel gets nothing.
  for (const old of [early, late]) expect(await (await listen(old))()).toEqual([]);
});

test.each([
  ['an unknown option', { ear: [9999] }],
  ['an option of another category', { ear: fieldsOf(elf).skin }],
  ['no hair style', { hair_style: [] }],
])('a drawing is refused for %s', async (_, change) => {
  // One field is replaced in an otherwise valid order, so the answer must name that field and no
  // other.
  const { status, body } = await order({ ...fieldsOf(elf), ...change });
  expect([status, Object.keys(body)]).toEqual([400, Object.keys(change)]);
});

test('a confirmed design becomes a character once, and a re-design gets new addresses', async () => {
  const me = await person();
  const { avatar_id, picture_id } = (await me.confirm()).body;
  const chibi = await listen(`/ws/character/${picture_id}/`);
  await advance(60);
  await expect.poll(chibi, DRAWN).toHaveLength(1);

  expect((await (await person('staff@example.com')).register(avatar_id)).status).toBe(400);
  const { character_id } = (await me.register(avatar_id)).body;
  expect((await me.register(avatar_id)).status).toBe(400);
  const first = await me.detail(character_id);
  expect(savedIds(first)).toEqual(idsOf(elf));
  expect((await me.get('/profile/me/')).icon_s3[0]).toBe(first.s3_2);

  // The string 'null' counts as a given picture id, so `send` orders no picture. The elf's fields
  // are sent, yet the default design is what gets saved, as the check of `second` shows.
  const again = (await me.confirm(elf, 'null')).body.avatar_id;
  // Naming a character that is refused does not use the avatar up: the next call registers the
  // same one.
  expect((await me.register(again, { character_id: '1' })).status).toBe(403);
  await me.register(again, { character_id: `${character_id}` });
  const second = await me.detail(character_id);
  expect(savedIds(second)).toEqual(idsOf(defaultDesign));
  expect(second.s3_1).not.toBe(first.s3_1);
  expect((await me.get('/profile/me/')).icon_s3[0]).toBe(second.s3_2);
});

test('a full list takes no new character, but a re-design', async () => {
  const me = await person();
  const { character_id } = (await me.quickRegister()).body;
  const further = [await me.quickRegister(), await me.quickRegister()];
  expect(further.map(({ body }) => body.mission?.mission_type)).toContain('REGISTER_CHARACTER');
  // Three characters fill the list. A design can still be confirmed then; the refusal comes when
  // it is registered without a `character_id`.
  const { avatar_id } = (await me.confirm()).body;
  const refused = [
    await me.register(avatar_id),
    await me.quickRegister(),
    await me.fromPicture('/character/default/standing.webp'),
  ];
  expect(refused.map(({ status }) => status)).toEqual([400, 400, 400]);
  expect((await me.register(avatar_id, { character_id: `${character_id}` })).status).toBe(200);
});

test('a re-design keeps a long name, but gives none', async () => {
  const me = await person();
  const { character_id } = (await me.quickRegister()).body;
  const name = 'Admiral Plum of the Seas';
  await me.rename(character_id, name);
  const { avatar_id } = (await me.confirm()).body;
  const redesign = (avatar_name: string) =>
    me.register(avatar_id, { character_id: `${character_id}`, avatar_name });
  // The name has 24 characters. With the '!' it is a changed name of 25 and is refused, while the
  // unchanged one passes. The refusal leaves the avatar usable for the second call.
  expect((await redesign(`${name}!`)).status).toBe(400);
  expect((await redesign(name)).status).toBe(200);
});

test("the day's 25th design is its last, until midnight UTC", async () => {
  await ask('/_control/reset', { json: { now: '2030-05-01T23:50:00Z' } });
  const me = await person();
  await ask('/_control/designs', { json: { email: 'new@example.com', count: 24 } });
  const last = (await me.confirm()).body.avatar_id;
  expect(await me.count()).toBe(25);
  const picture = '/character/default/standing.webp';
  for (const { text } of [
    await me.confirm(),
    await me.quickRegister(),
    await me.fromPicture(picture),
  ]) {
    expect(text).toContain('The number of avatars has exceeded the limit.');
  }
  // Registering does not count as a design, so the 25th can still become a character after the
  // limit is reached.
  expect((await me.register(last)).status).toBe(200);
  // 23:50 plus 11 minutes is 00:01 of the next day, where the count starts again.
  await advance(11 * 60);
  expect(await me.count()).toBe(0);
});

test('a character from a picture appears after a while, in the colours of that picture', async () => {
  const me = await person();
  const source = await me.quickRegister(designOf({ hair: ['moss'], skin: 'deep', eyes: ['blue'] }));
  await me.fromPicture(new URL((await me.detail(source.body.character_id)).s3_2).pathname);
  expect([(await me.get('/character/list/')).characters.length, await me.count()]).toEqual([1, 1]);
  await advance(60);
  const made = await me.detail((await me.get('/character/list/')).characters[1].character_id);
  const names = made.prompts.map(({ name }: { name: string }) => name);
  expect(names).toEqual(expect.arrayContaining(['moss', 'deep', 'blue']));

  await ask('/_control/settings', { json: { failingDesigns: 1 } });
  await me.fromPicture(new URL(made.s3_2).pathname);
  await advance(60);
  // The newest comes first: the failure just caused stands at 0, the earlier success at 1, with
  // its id as a string.
  expect(await me.get('/notification/')).toMatchObject({
    0: { character_from_image_failed: true },
    1: { character_from_image: true, character_id: String(made.character_id) },
  });
});
