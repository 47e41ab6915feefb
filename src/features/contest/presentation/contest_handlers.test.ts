import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { postRepositoryProvider } from '@/features/post/data/post_repository';
import { onUpdatePostStreamProvider } from '@/features/post/state/post_bus';
import { en } from '@/gen_l10n/en';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { DAY } from '../../../../service/clock';
import { devices } from '../../../../service/world/devices';
import { seededUser } from '../../../../service/world/users';
import { contestVoteRepositoryProvider } from '../data/contest_vote_repository';
import { halloweenContestId } from '../domain/contest_data';
import {
  contestToEdit,
  deletePictureFromContest,
  entryPictureToContest,
  vote,
} from './contest_handlers';

vi.mock('@/shared/presentation/toasts/show_toast');

let client: TestClient;
const updates = vi.fn();

beforeEach(async () => {
  vi.resetAllMocks();
  client = await startTestClient();
  Object.assign(client.context.router, { app: {} });
  client.ref.read(onUpdatePostStreamProvider).add(({ post }) => updates(post));
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

const toasts = () => vi.mocked(showToast).mock.calls.map(([, , text, how]) => [how?.type, text]);
const enter = (pictureId: string) =>
  entryPictureToContest(client.context, client.ref, halloweenContestId, pictureId);
const withdraw = (pictureId: string) =>
  deletePictureFromContest(client.context, client.ref, pictureId);

async function voteFor(pictureId: string, worth = 3) {
  const post = await client.ref.read(postRepositoryProvider).getPost(pictureId);
  const items = await client.ref.read(contestVoteRepositoryProvider).getVoteItems();
  if (!post.ok || !items.ok) throw new Error('There is nothing to vote with or for');
  const item = items.value.find(({ point }) => point === worth)!;
  await vote(client.context, client.ref, post.value, item);
  return post.value;
}

function after(days: number) {
  client.service.world.clock.advance(days * DAY);
  return client.signIn('member@example.com');
}

function shareDeviceWith(username: string) {
  const { world } = client.service;
  for (const name of ['hana_draws', username]) {
    devices(world).register(seededUser(world, name).id, 'one phone');
  }
}

test.each<[string, () => Promise<unknown>]>([
  [en.entry_error_own_picture, () => enter('most-liked')],
  [en.entry_error_invalid_post, () => enter('never-posted')],
  [en.entry_error_already_exists, () => enter('hana-harbour')],
  [en.entry_error_period_ended, () => after(21).then(() => enter('hana-rain'))],
  [
    en.entry_error_failed,
    () => entryPictureToContest(client.context, client.ref, '?', 'hana-rain'),
  ],
  ['他のユーザの投稿はエントリー解除できません', () => withdraw('halloween-1')],
  [
    'エントリー解除に失敗しました',
    () => {
      client.answer('/contest/entries/hana-harbour/', 500);
      return withdraw('hana-harbour');
    },
  ],
  [en.noVoteItem, () => voteFor('halloween-1', 10)],
  [en.cannotVoteOwnPost, () => voteFor('hana-harbour')],
  [en.alreadyVotedToday, () => voteFor('halloween-2')],
  [en.voteFailed, () => voteFor('summer-sky-1')],
  [
    // Not taken for the vote that was made before.
    en.voteFailed,
    () => {
      client.answer('/contest/user-vote-items/vote/', 500);
      return voteFor('halloween-2');
    },
  ],
  [
    en.cannotVoteSameDevice,
    () => {
      shareDeviceWith('yume_biscuit');
      return voteFor('halloween-1');
    },
  ],
])('a refusal says "%s" and changes no post', async (text, act) => {
  await act();
  expect(toasts()).toEqual([['error', text]]);
  expect(updates).not.toHaveBeenCalled();
});

test('an entry and its withdrawal are published to all copies of the post', async () => {
  await enter('hana-rain');
  expect(updates.mock.lastCall).toMatchObject([{ contestId: halloweenContestId }]);
  await withdraw('hana-rain');
  expect(updates.mock.lastCall).toMatchObject([{ contestId: '' }]);
  expect(toasts().map(([type]) => type)).toEqual(['success', 'success']);
});

test('a form starts with an entry that is being sent, and a withdrawal waits for it', async () => {
  const post = await client.ref.read(postRepositoryProvider).getPost('hana-rain');
  if (!post.ok) throw post.error;
  const entering = enter('hana-rain');
  expect(contestToEdit(client.ref, post.value)).toBe(halloweenContestId);
  await Promise.all([entering, withdraw('hana-rain')]);
  expect(contestToEdit(client.ref, post.value)).toBe('');
  expect(updates.mock.lastCall).toMatchObject([{ contestId: '' }]);
});

test('a new day allows a new vote, which counts also when the post cannot be read again', async () => {
  await after(1);
  vi.mocked(showToast).mockImplementation(() => client.answer('/v3/picture/pictures/*', 500));
  const { contestPoint } = await voteFor('halloween-2');
  expect(updates.mock.calls).toEqual([[{ contestPoint: contestPoint + 3, isVotedToday: true }]]);
});
