/*
 * Checks the lists of collections, how collections are made and changed, and how rows from the
 * service are read, with a newly signed-in client for each test. An empty listener holds a list
 * while changes are made, so the tests see the loaded list being changed. Prepared answers stand
 * in where a refusal or an unusual row is needed, and toasts are mocked so that they can be
 * counted.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Analytics } from '@/platform/cloud/analytics';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { analyticsProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { testContext } from '@/testing/test_context';
import { postCollectionRepositoryProvider } from './data/post_collection_repository';
import { saveNewCollection } from './presentation/form/save_new_collection';
import { postCollectionsWhenAddPostProvider } from './state/adding_posts';
import { postCollectionCoCollectorListProvider } from './state/collectors';
import {
  createPostCollection,
  deletePostCollection,
  postCollectionsProvider,
  updatePostCollection,
} from './state/post_collections';

vi.mock('@/shared/presentation/toasts/show_toast');

let client: TestClient;

beforeEach(async () => {
  vi.mocked(showToast).mockClear();
  client = await startTestClient([
    override(analyticsProvider, { logEvent() {} } as unknown as Analytics),
  ]);
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

test('a page with only people who declined does not end the list', async () => {
  const { ref } = client;
  const list = postCollectionCoCollectorListProvider('quiet-skies');
  const status = () => ref.read(list).fetchStatus.kind;
  ref.listen(list, () => {});
  await vi.waitFor(() => expect(status()).toBe('data'));
  // A page that adds nobody has to leave the status at 'data'. Otherwise the loop would stop
  // before the people on the later pages.
  while (status() === 'data') await ref.notifier(list).fetchNextPage();

  expect(status()).toBe('lastData');
  // Skips the first nine people. The array's length is compared too, so exactly these three must
  // follow, twelve in all.
  expect(ref.read(list).items.slice(9)).toMatchObject([
    { username: 'budi.senja', role: 'inviting' },
    { username: 'katya_snow', role: 'curator' },
    { username: 'star_sailor', role: 'inviting' },
  ]);
});

test('the list of own collections applies accepted changes, and ignores refused ones', async () => {
  const { ref } = client;
  const list = postCollectionsProvider(undefined);
  const names = () => ref.read(list).items.map(({ name }) => name);
  ref.listen(list, () => {});
  await vi.waitFor(() => expect(names()).toHaveLength(4));

  await updatePostCollection(ref, 'moonlight', { name: 'Midnight', caption: '' });
  await deletePostCollection(ref, 'someday');
  expect((await deletePostCollection(ref, 'ink-and-paper')).ok).toBe(false);

  expect(names()).toEqual(['Quiet Skies', 'Midnight', '墨と紙']);
  // The one request is the first load: both accepted changes were applied to the loaded list
  // without fetching it again.
  expect(client.requests('/collection/list-for-user/')).toHaveLength(1);
});

// Each row gives the end of the title, the status that answers the adding of the picture, whether
// the collection is then marked as holding the post, and the number of toasts.
test.each([
  ['gets it', 200, true, 0],
  ['says so when it does not get it', 500, false, 1],
])(
  'a collection made from a post %s, also after its page was left',
  async (_, status, isAlreadyAdded, toasts) => {
    const { ref } = client;
    const offered = postCollectionsWhenAddPostProvider('most-liked');
    ref.listen(offered, () => {});
    await vi.waitFor(() => expect(ref.read(offered).items).toHaveLength(4));
    if (status !== 200) client.answer('/collection/pictures/*', status);

    const left = testContext({ mounted: false });
    // An empty name and a caption with outer spaces show that the texts reach the list unaltered.
    const texts = { name: '', caption: ' as typed ' };
    await saveNewCollection(left, ref, { texts, usernames: [], pictureId: 'most-liked' });

    // Waits for the final state, because the new collection may be listed before the outcome for
    // its picture is known.
    await vi.waitFor(() =>
      expect(ref.read(offered).items[0]).toMatchObject({ ...texts, isAlreadyAdded }),
    );
    expect(showToast).toHaveBeenCalledTimes(toasts);
  },
);

test('a refused collection is not taken for an older one with the same texts', async () => {
  const create = () => createPostCollection(client.ref, { name: 'Twins', caption: '' }, []);
  expect((await create()).ok).toBe(true);
  // Serves one request: the second `create` fails although a collection with the same texts exists
  // by then, and the third succeeds.
  client.answer('/collection/', 500);
  expect((await create()).ok).toBe(false);
  expect((await create()).ok).toBe(true);
});

const row = { id: '1', name: '', caption: '', status: 9999, pictures: [] };

test.each([
  [
    'absent counts',
    { picture_count: null },
    { pictureCount: 0, collectorCount: 0, myRole: 'visitor' },
  ],
  ['pictures', { pictures: [{ picture: { s3: ['a', 'b'] } }] }, { latestPostImageUrls: ['b'] }],
  ['an unknown role', { status: 5 }, undefined],
  ['a role as text', { status: '1' }, undefined],
  ['a picture without an address', { pictures: [{ picture: { s3: [] } }] }, undefined],
])('a listed collection with %s', async (_, sent, read) => {
  // A plain row goes first, so the cases that expect `undefined` show that one unreadable row
  // fails the whole page.
  client.answer('/collection/list-for-user/', 200, { results: [row, { ...row, ...sent }] });
  const repository = client.ref.read(postCollectionRepositoryProvider);
  expect(await repository.getPostCollectionList(1, undefined)).toMatchObject(
    read ? { value: { items: [{}, read] } } : { ok: false },
  );
});
