/*
 * Checks publishing, feeds, visibility and changes to posts by sending requests to the service as
 * signed-in people. A helper signs a person in and gives back a function that sends with that
 * person's token, so one test can act as several people. The tests name posts of the seeded world
 * by id, so they depend on who owns, follows and has pinned what there.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { ask, signIn, withService } from './testing';

withService();

interface SentPost {
  readonly picture_id: string;
  readonly posted_at: string;
}

const ids = (posts: readonly SentPost[]) => posts.map((post) => post.picture_id);

async function person(email?: string) {
  const { access: token } = await signIn(email);
  // The token comes last in the spread, so a test cannot replace it by accident.
  return (path: string, sent: Parameters<typeof ask>[1] = {}) => ask(path, { ...sent, token });
}

test('only its maker publishes a picture, once, and an edited one as it was sent', async () => {
  const [member, other] = [await person(), await person('new@example.com')];
  // A function rather than a value, because the history is read again after publishing to see that
  // the picture has left it.
  const history = async () => (await member('/v2/picture/picture-create-histories/')).body.results;
  const [{ picture_id }] = await history();
  // A small image made here, so that it differs from the generated one. The test ends by comparing
  // bytes, which would fail if the service encoded it anew.
  const edited = await sharp({ create: { width: 8, height: 8, channels: 3, background: 'red' } })
    .png()
    .toBuffer();
  const form = {
    picture_id,
    caption: '#new',
    is_edit: 'true',
    image: edited.toString('base64'),
    prompt_status: '2',
    is_post_x: 'false',
    json: '{"hashtags":["new"]}',
  };

  // The stranger has to try before the maker publishes; afterwards a refusal could just as well
  // mean that the picture is already posted.
  expect((await other('/picture/post/', { form })).status).toBe(404);
  const published = await member('/picture/post/', { form });
  expect(published.body.mission).toMatchObject({ mission_type: 'POST', target_times: 10 });
  expect((await member('/picture/post/', { form })).status).toBe(400);

  expect(ids(await history())).not.toContain(picture_id);
  const { body } = await other('/v3/picture/hashtags/posts/?hashtag_name=new&page=1&order=-time');
  const picture = await fetch(body.results.pictures[0].s3[0]);
  expect(Buffer.from(await picture.arrayBuffer())).toEqual(edited);
});

test('each feed ends, and gives no post twice on its way', async () => {
  const member = await person();
  // Asks for batches until an empty one arrives and passes along what it holds, from which a feed
  // can work out where to go on. A repeated id makes the set smaller than the list.
  const walk = async (next: (held: SentPost[]) => Promise<SentPost[]>) => {
    const held: SentPost[] = [];
    for (let batch = await next(held); batch.length > 0; batch = await next(held))
      held.push(...batch);
    expect(new Set(ids(held)).size).toBe(held.length);
    return ids(held);
  };

  // Just the last 100 ids are sent as seen, while the feed must yield more than 160 posts. It
  // therefore has to end without repeating posts that have dropped out of that list.
  const timeline = await walk(
    async (held) =>
      (await member(`/v4/timeline/commontimeline?number=25&excluded_post=${ids(held).slice(-100)}`))
        .body,
  );
  expect(timeline.length).toBeGreaterThan(160);

  let link: string | null = 'http://host/v3/picture/pictures/v2_newest/';
  const newest = await walk(async () => {
    if (link === null) return [];
    // The host of the link is dropped, since the helper takes a path. A null link turns into an
    // empty batch, which ends the walk.
    const { pathname, search } = new URL(link);
    const { body } = await member(pathname + search);
    link = body.next;
    return body.results;
  });
  // Both feeds must hold the same posts; sorting leaves their order out of the comparison.
  expect(newest.toSorted()).toEqual(timeline.toSorted());

  const following = await walk(async (held) => {
    // The time of the last held post is the cursor. It is empty for the first batch.
    const form = { oldest_time: held.at(-1)?.posted_at ?? '' };
    return (await member('/v3/timeline/followtimeline/', { form })).body.pictures;
  });
  expect(following).toContain('sora-no-iro-44');
  expect(following).not.toContain('star-sailor-1');
});

test('a private account and a withheld prompt stay hidden from those they are not for', async () => {
  const member = await person();
  const read = (id: string) => member(`/v3/picture/pictures/${id}`);
  expect((await read('of-a-private-account')).status).toBe(404);
  const isPromptSent = {
    'budi-senja-2': true,
    // Prompts for people whom the author follows: only the first of these two follows the member.
    'star-sailor-4': true,
    'kaze99-4': false,
    'kaze99-6': false,
    'hana-rain': true,
  };
  for (const [id, isSent] of Object.entries(isPromptSent)) {
    // The id is the message of the check, so a failure tells which post it was.
    expect((await read(id)).body.raw_character !== '', id).toBe(isSent);
  }
});

test('a like flips, a fourth pin is refused, and only author and staff change a post', async () => {
  const member = await person();
  const about = (picture_id: string) => ({ form: { picture_id } });
  const pin = (id: string) =>
    member('/v2/picture/pin/register/', { method: 'PATCH', ...about(id) });

  expect((await member('/favorite/', about('most-liked'))).body.detail).toBe('favorite');
  expect((await member('/favorite/', about('most-liked'))).body.detail).toBe('unfavorite');

  // The refused pin goes through once a deletion has made room. Its second answer is not looked
  // at: the list below shows the success by putting the newly pinned post first.
  expect((await pin('hana-rain')).text).toContain('3 pictures are already pinned.');
  await member('/picture/delete/', about('hana-clouds'));
  await pin('hana-rain');
  const own = await member('/v3/picture/pictures/user-post/?username=hana_draws&page=1');
  expect(ids(own.body.results).slice(0, 4)).toEqual([
    'hana-rain',
    'hana-guitar',
    'hana-first',
    'hana-morning',
  ]);

  expect((await pin('most-liked')).status).toBe(403);
  expect((await member('/picture/delete/', about('most-liked'))).status).toBe(403);
  expect((await member('/admin/nsfw/', { json: { picture_id: 'most-liked' } })).status).toBe(403);
});
