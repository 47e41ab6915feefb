/*
 * Runs the post feeds against a test client that signs in afresh for each test, and reads their
 * state through the providers, with no screen rendered. `open` subscribes to feeds and waits for
 * their first load, `readToEnd` goes on through the further pages, and `statusOf` and `idsOf` read
 * the outcome. Prepared answers bring about failures and unusual pages. Changes are published on
 * the buses that the feeds subscribe to, so the tests cover the way from a published change to the
 * list.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { notFollowing } from '@/features/profile/domain/relation';
import { getMyProfile, myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { publishPersonChange } from '@/features/profile/state/people_bus';
import { tellBlock } from '@/features/profile/state/relations';
import type { Analytics } from '@/platform/cloud/analytics';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { analyticsProvider, remoteConfigProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { readPost } from '../data/post_response';
import {
  followingPostsProvider,
  newArrivedPostsProvider,
  timelinePostsProvider,
} from './home_feeds';
import { likedPostsProvider } from './liked_posts';
import type { PostFeedProvider } from './paged_posts_state';
import { onAddPostStreamProvider, onDeletePostStreamProvider, publishPostUpdate } from './post_bus';
import { postDetailDataProvider } from './post_detail_state';
import { relatedPostsProvider } from './related_posts';
import { latestThemePostsProvider } from './theme_posts';
import { userPostsProvider } from './user_posts';

const logEvent = vi.fn();
let client: TestClient;

beforeEach(async () => {
  // The mock is shared by all tests of the file, so calls left over from an earlier one would
  // break the exact match on `logEvent.mock.calls`.
  logEvent.mockClear();
  client = await startTestClient([
    override(analyticsProvider, { logEvent } as unknown as Analytics),
    override(
      remoteConfigProvider,
      fixedRemoteConfig({ sensitive_feature_available_250319_android: true }),
    ),
  ]);
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

const statusOf = (feed: PostFeedProvider) => client.ref.read(feed).fetchStatus.kind;
const idsOf = (feed: PostFeedProvider) => client.ref.read(feed).items.map((post) => post.pictureId);
/**
 * Resolves from a timer, and so after the microtasks that are already queued. Awaited between
 * `emit` and reading the feeds, which need not have heard the event when `emit` returns.
 */
const delivery = () => new Promise((resolve) => setTimeout(resolve));

async function open(...feeds: PostFeedProvider[]): Promise<void> {
  // The empty callback takes the part of a screen that watches the feed. All feeds are subscribed
  // before the wait, so that they load side by side.
  for (const feed of feeds) client.ref.listen(feed, () => {});
  // Passes once no feed is loading, which includes a feed whose load failed. Tests that care about
  // the outcome check the status themselves.
  await vi.waitFor(() => expect(feeds.map(statusOf)).not.toContain('loading'));
}

async function readToEnd(feed: PostFeedProvider): Promise<void> {
  await open(feed);
  // A failed page also leaves the 'data' status and so ends the loop. The check after it tells
  // such a failure from a real end.
  while (statusOf(feed) === 'data') await client.ref.notifier(feed).fetchNextPage();
  expect(statusOf(feed)).toBe('lastData');
}

test('the timeline excludes its last hundred posts, and reports its second page once', async () => {
  await readToEnd(timelinePostsProvider);
  const ids = idsOf(timelinePostsProvider);
  const asked = client.service.requests.received.filter(({ path }) =>
    path.includes('commontimeline'),
  );
  // With a hundred posts or fewer, the check of `slice(-100)` below could not show that older ids
  // are left out of the request.
  expect(ids.length).toBeGreaterThan(100);
  expect(asked[0]!.query).toEqual({ number: '25', excluded_post: '' });
  // The ids are read after the end, yet they match the last request, because the page it brought
  // added no post.
  expect(asked.at(-1)!.query.excluded_post).toBe(ids.slice(-100).join());
  expect(logEvent.mock.calls).toEqual([['View Gallery', { Page: 2 }]]);
});

test('a timeline page that brings nothing new ends the feed', async () => {
  await open(timelinePostsProvider);
  const [known] = idsOf(timelinePostsProvider);
  // Repeats a post that is already loaded, so the timeline's filter on known ids leaves an empty
  // page.
  client.answer('/v4/timeline/commontimeline', 200, [{ picture_id: known, s3: [] }]);
  await client.ref.notifier(timelinePostsProvider).fetchNextPage();
  expect(statusOf(timelinePostsProvider)).toBe('lastData');
});

test('paging by time and by cursor leaves out no post, and a refresh starts at the newest', async () => {
  await readToEnd(followingPostsProvider);
  await readToEnd(newArrivedPostsProvider);
  const arrivals = client.ref.read(newArrivedPostsProvider).items;
  const followed = arrivals.filter((post) => post.isFollow).map((post) => post.pictureId);
  expect(followed.length).toBeGreaterThan(50);
  expect(idsOf(followingPostsProvider)).toEqual(followed);

  // Starts the feed anew from its first page. The refresh then runs while the state holds a cursor
  // for page 2, which the fetch of page 1 has to ignore.
  client.ref.invalidate(newArrivedPostsProvider);
  await open(newArrivedPostsProvider);
  await client.ref.notifier(newArrivedPostsProvider).refresh();
  expect(idsOf(newArrivedPostsProvider)[0]).toBe(arrivals[0]!.pictureId);
});

test('a change applies to a page and a detail that are still in flight', async () => {
  const { ref } = client;
  const feed = userPostsProvider('sora_no_iro');
  const detail = postDetailDataProvider('sora-no-iro-1');
  // Neither load is awaited yet, so both changes are published while the answers are still
  // outstanding.
  const loading = open(feed);
  const loaded = ref.future(detail);
  publishPostUpdate(ref, 'sora-no-iro-1', { favoriteCount: 777 });
  publishPersonChange(ref, { kind: 'follow', username: 'sora_no_iro', ...notFollowing });
  await loading;

  const { items } = ref.read(feed);
  const changed = { pictureId: 'sora-no-iro-1', favoriteCount: 777, isFollow: false };
  // `toMatchObject` also compares the length of arrays, so exactly one post may carry the new
  // count.
  expect(items.filter((post) => post.favoriteCount === 777)).toMatchObject([changed]);
  expect(items.some((post) => post.isFollow)).toBe(false);
  expect(await loaded).toMatchObject(changed);
});

test('a new post comes first in the feeds it belongs to, until it is deleted', async () => {
  const own = [
    timelinePostsProvider,
    userPostsProvider('sora_no_iro'),
    latestThemePostsProvider('1'),
  ];
  const others = [
    newArrivedPostsProvider,
    userPostsProvider('katya_snow'),
    latestThemePostsProvider('2'),
  ];
  await open(...own, ...others);
  // The user name and the theme id decide which feeds take the post. The timeline takes any post,
  // while the feed of new arrivals doesn't define `takesNewPost` and so never hears of it.
  const post = readPost({ picture_id: 'new', s3: [], username: 'sora_no_iro', theme_id: '1' });
  const places = () => [...own, ...others].map((feed) => idsOf(feed).indexOf('new'));

  client.ref.read(onAddPostStreamProvider).emit(post);
  await delivery();
  expect(places()).toEqual([0, 0, 0, -1, -1, -1]);
  client.ref.read(onDeletePostStreamProvider).emit('new');
  await delivery();
  expect(places()).toEqual([-1, -1, -1, -1, -1, -1]);
});

// The rows cover the parts of `isEnd` in the liked posts: a 500 on page 1 meets neither condition,
// a 404 there is "not found", and a failure on page 2 meets `page > 1`.
test.each([
  { page: 1, status: 500, ends: 'error' },
  { page: 1, status: 404, ends: 'lastData' },
  { page: 2, status: 500, ends: 'lastData' },
])('liked posts whose page $page is answered $status end in $ends', async (failure) => {
  // Page 1 has to be loaded before the failure is prepared, or the failure would meet page 1
  // instead of page 2.
  if (failure.page === 2) await open(likedPostsProvider);
  client.answer('/v3/picture/pictures/favorite/', failure.status);
  await open(likedPostsProvider);
  await client.ref.notifier(likedPostsProvider).fetchNextPage();
  expect(statusOf(likedPostsProvider)).toBe(failure.ends);
});

test('related posts are fetched only when their list is reached, and again after a failure', async () => {
  const feed = relatedPostsProvider('most-liked');
  const path = '/v2/picture/most-liked/similar/';
  await open(feed);
  expect(client.requests(path)).toEqual([]);
  // The prepared failure serves one request, so the second attempt below gets the real list.
  client.answer(path, 500);
  await client.ref.notifier(feed).fetchNextPage();
  expect(statusOf(feed)).toBe('pagingError');
  await client.ref.notifier(feed).fetchNextPage();
  expect([statusOf(feed), idsOf(feed).length > 0]).toEqual(['lastData', true]);
});

test("feeds drop a blocked author's posts, and rename the person's own", async () => {
  const { ref } = client;
  await getMyProfile(ref);
  const own = userPostsProvider('hana_draws');
  const authorsOf = (feed: typeof own | typeof timelinePostsProvider) =>
    new Set(ref.read(feed).items.map((post) => post.userName));
  ref.listen(timelinePostsProvider, () => {});
  ref.listen(own, () => {});
  // The product is 0 while either feed is empty, so this waits for both. With one author in the
  // person's own feed, it also needs two in the timeline, which leaves somebody in `others` after
  // the block.
  await vi.waitFor(() =>
    expect(authorsOf(own).size * authorsOf(timelinePostsProvider).size).toBeGreaterThan(1),
  );

  const [blocked = '', ...others] = authorsOf(timelinePostsProvider);
  tellBlock(ref, blocked, true);
  await Promise.resolve();
  expect([...authorsOf(timelinePostsProvider)]).toEqual(others);

  ref
    .notifier(myProfileNotifierProvider)
    .takeEdit({ username: 'hana', name: '', bio: '', link: '' });
  // Read without waiting, so the rename has to reach the list within `takeEdit` itself.
  expect([...authorsOf(own)]).toEqual(['hana']);
});
