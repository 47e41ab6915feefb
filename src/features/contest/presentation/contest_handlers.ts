import { postRepositoryProvider } from '@/features/post/data/post_repository';
import type { Post } from '@/features/post/domain/post';
import { publishPostUpdate, readPostAgain } from '@/features/post/state/post_bus';
import type { BuildContext } from '@/router';
import { success, valueOrThrow } from '@/shared/domain/result';
import { editsInFlightProvider } from '@/shared/network/edits_in_flight';
import { makeOnce, makesTrue, whenMade } from '@/shared/network/make_once';
import { orReadAgain } from '@/shared/network/or_read_again';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { contestEntryRepositoryProvider } from '../data/contest_entry_repository';
import { contestVoteRepositoryProvider, type VoteDecision } from '../data/contest_vote_repository';
import type { Decision } from '../data/decision';
import type { ContestVoteItem } from '../domain/contest_vote_item';
import { contestUserRankingProvider } from '../state/contest_user_ranking';
import { contestVoteItemsProvider } from '../state/contest_vote_items';

/** Enters a post. What came of it is told once the post's own publication has ended. */
export function entryPictureToContest(
  context: BuildContext,
  ref: Ref,
  contestId: string,
  pictureId: string,
  publication?: Promise<unknown>,
): Promise<void> {
  const { l10n } = context;
  const entries = ref.read(contestEntryRepositoryProvider);
  const enter = async () => {
    const decision = await entries.entryPictureContest(contestId, pictureId);
    await publication;
    return decision;
  };
  return changeEntry(context, ref, { pictureId, contestId }, enter, {
    accepted: l10n.entry_success,
    notOwn: l10n.entry_error_own_picture,
    notPosted: l10n.entry_error_invalid_post,
    alreadyEntered: l10n.entry_error_already_exists,
    periodEnded: l10n.entry_error_period_ended,
    failed: l10n.entry_error_failed,
  });
}

/** Withdraws a post. */
export function deletePictureFromContest(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
): Promise<void> {
  const entries = ref.read(contestEntryRepositoryProvider);
  const withdraw = () => entries.deletePictureContest(pictureId);
  // These texts are the same in every language.
  return changeEntry(context, ref, { pictureId, contestId: '' }, withdraw, {
    accepted: 'エントリーを解除しました',
    notOwn: '他のユーザの投稿はエントリー解除できません',
    failed: 'エントリー解除に失敗しました',
  });
}

/** The contest that a form about the post starts with; '' if it is in none. */
export function contestToEdit(ref: Ref, { pictureId, contestId }: Post): string {
  return ref.read(editsInFlightProvider).appliedTo(entryKey(pictureId), { contestId }).contestId;
}

/** Sends the change after an earlier one. It is under way until all copies of the post have it. */
function changeEntry<Refusal extends string>(
  context: BuildContext,
  ref: Ref,
  { pictureId, contestId }: Pick<Post, 'pictureId' | 'contestId'>,
  send: () => Promise<Decision<Refusal>>,
  texts: DecisionTexts<NoInfer<Refusal>>,
): Promise<void> {
  const isMade = postHas(ref, pictureId, (post) => post.contestId === contestId);
  return ref.read(editsInFlightProvider).save(entryKey(pictureId), { contestId }, async () => {
    const decision = await orReadAgain(send(), async () =>
      (await isMade()) ? success('accepted') : undefined,
    );
    tell(context, ref, decision, texts);
    if (decision.ok && decision.value === 'accepted') await readPostAgain(ref, pictureId);
  });
}

function entryKey(pictureId: string): string {
  return `contest entry of ${pictureId}`;
}

/** Spends one candy on an entry. Not optimistic: the post changes once the vote is accepted. */
export async function vote(
  context: BuildContext,
  ref: Ref,
  { pictureId, contestId, contestPoint }: Post,
  item: ContestVoteItem,
): Promise<void> {
  const { l10n } = context;
  const isVoted = postHas(ref, pictureId, (post) => post.isVotedToday === true);
  const decision = await makeOnce<VoteDecision, boolean>(ref, {
    key: `vote ${pictureId}`,
    send: () => ref.read(contestVoteRepositoryProvider).vote(pictureId, item.id),
    ...makesTrue(isVoted, success('accepted')),
  });
  tell(context, ref, decision, {
    accepted: l10n.contestVoteSuccess,
    noItem: l10n.noVoteItem,
    ownEntry: l10n.cannotVoteOwnPost,
    sameDevice: l10n.cannotVoteSameDevice,
    alreadyVoted: l10n.alreadyVotedToday,
    failed: l10n.voteFailed,
  });
  whenMade(decision, (outcome) => {
    if (outcome !== 'accepted') return;
    const voted = { contestPoint: contestPoint + item.point, isVotedToday: true };
    publishPostUpdate(ref, pictureId, voted);
    ref.invalidate(contestVoteItemsProvider);
    ref.invalidate(contestUserRankingProvider(contestId));
    void readPostAgain(ref, pictureId);
  });
}

type DecisionTexts<Refusal extends string> = Record<'accepted' | 'failed' | Refusal, string>;

function tell<Refusal extends string>(
  context: BuildContext,
  ref: Ref,
  decision: Decision<Refusal>,
  texts: DecisionTexts<NoInfer<Refusal>>,
): void {
  const outcome = decision.ok ? decision.value : 'failed';
  showToast(context, ref, texts[outcome], { type: outcome === 'accepted' ? 'success' : 'error' });
}

/** Asks the service whether a post shows that a change has taken effect. Throws if it can't say. */
function postHas(ref: Ref, pictureId: string, effect: (post: Post) => boolean) {
  return async () =>
    effect(valueOrThrow(await ref.read(postRepositoryProvider).getPost(pictureId)));
}
