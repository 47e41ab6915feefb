/*
 * Follows the pins of one author's feed from start to end: the existing ones are removed, three
 * others are set, the feed is fetched again, and those are removed too. The order must hold both
 * with the local pin order and with the service's own.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { startTestClient } from '@/testing/test_client';
import type { Post } from '../../domain/post';
import { userPostsProvider } from '../../state/user_posts';
import { updatePostPin } from './update_post_pin';

vi.mock('@/shared/presentation/toasts/show_toast');

test("pins come first on their author's page, the latest on top, until they are removed", async () => {
  const client = await startTestClient();
  onTestFinished(client.close);
  await client.signIn('member@example.com');
  const { ref, context } = client;
  const feed = userPostsProvider('hana_draws');
  const idsOf = (posts: readonly Post[]) => posts.map(({ pictureId }) => pictureId);
  ref.listen(feed, () => {});
  await vi.waitFor(() => expect(ref.read(feed).items).not.toEqual([]));
  const before = ref.read(feed).items;
  const toggle = async (post: Post) => {
    await updatePostPin(context, ref, post);
    // Gives the bus a turn to deliver the update before the feed is read again.
    await Promise.resolve();
  };
  // Unpins the three posts that the feed starts with, which makes room under the limit of three.
  for (const pin of before.slice(0, 3)) await toggle(pin);
  const unpinned = ref.read(feed).items;
  // Picked out of feed order: pinning 1, 4, 2 must show 2, 4, 1, which sorting by date alone
  // wouldn't give.
  const pinned = [unpinned[1]!, unpinned[4]!, unpinned[2]!];
  for (const post of pinned) await toggle(post);
  const latestFirst = idsOf(pinned).reverse();
  expect(idsOf(ref.read(feed).items).slice(0, 3)).toEqual(latestFirst);
  await ref.notifier(feed).refresh();
  expect(idsOf(ref.read(feed).items).slice(0, 3)).toEqual(latestFirst);
  // Reads the posts afresh, as the objects in `pinned` still say they are not pinned and would be
  // pinned again.
  for (const post of ref.read(feed).items.slice(0, 3)) await toggle(post);
  expect(idsOf(ref.read(feed).items)).toEqual(idsOf(unpinned));
});
