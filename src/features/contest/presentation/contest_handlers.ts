import { postRepositoryProvider } from '@/features/post/data/post_repository';
import type { Post } from '@/features/post/domain/post';
import { publishPostUpdate, readPostAgain } from '@/features/post/state/post_bus';
import type { BuildContext } from '@/router';
import { success, valueOrThrow } from '@/shared/domain/result';
import { editsInFlightProvider } from '@/shared/network/edits_in_flight';
import { makeOnce, makesTrue, whenMade } from '@/shared/network/make_once';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { contestEntryRepositoryProvider } from '../data/contest_entry_repository';
import { contestVoteRepositoryProvider, type VoteDecision } from '../data/contest_vote_repository';
import type { ContestVoteItem } from '../domain/contest_vote_item';
import { contestUserRankingProvider } from '../state/contest_user_ranking';
import { contestVoteItemsProvider } from '../state/contest_vote_items';

/** Enters a post. */
export function entryPictureToContest(
  context: BuildContext,
  ref: Ref,
  contestId: string,
  pictureId: string,
): Promise<void> {
  const { l10n } = context;
  const isEntered = postHas(ref, pictureId, (post) => post.contestId === contestId);
  return changeEntry(ref, pictureId, contestId, async () => {
    const entries = ref.read(contestEntryRepositoryProvider);
    const outcome = await entries.entryPictureContest(contestId, pictureId, isEntered);
    tell(context, ref, outcome, {
      accepted: l10n.entry_success,
      notOwn: l10n.entry_error_own_picture,
      notPosted: l10n.entry_error_invalid_post,
      alreadyEntered: l10n.entry_error_already_exists,
      periodEnded: l10n.entry_error_period_ended,
      failed: l10n.entry_error_failed,
    });
    return outcome;
  });
}

/** Withdraws a post. */
export function deletePictureFromContest(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
): Promise<void> {
  const isWithdrawn = postHas(ref, pictureId, (post) => post.contestId === '');
  return changeEntry(ref, pictureId, '', async () => {
    const entries = ref.read(contestEntryRepositoryProvider);
    const outcome = await entries.deletePictureContest(pictureId, isWithdrawn);
    // These texts are the same in every language.
    tell(context, ref, outcome, {
      accepted: 'エントリーを解除しました',
      notOwn: '他のユーザの投稿はエントリー解除できません',
      failed: 'エントリー解除に失敗しました',
    });
    return outcome;
  });
}

/** The contest that a form about the post starts with; '' if it is in none. */
export function contestToEdit(ref: Ref, { pictureId, contestId }: Post): string {
  return ref.read(editsInFlightProvider).appliedTo(entryKey(pictureId), { contestId }).contestId;
}

/** Sends the change after an earlier one. It is under way until all copies of the post have it. */
function changeEntry(
  ref: Ref,
  pictureId: string,
  contestId: string,
  send: () => Promise<string>,
): Promise<void> {
  return ref.read(editsInFlightProvider).save(entryKey(pictureId), { contestId }, async () => {
    if ((await send()) === 'accepted') await readPostAgain(ref, pictureId);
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
  tell(context, ref, decision.ok ? decision.value : 'failed', {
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

function tell<Outcome extends string>(
  context: BuildContext,
  ref: Ref,
  outcome: Outcome,
  texts: Record<NoInfer<Outcome>, string>,
): void {
  showToast(context, ref, texts[outcome], { type: outcome === 'accepted' ? 'success' : 'error' });
}

/** Asks the service whether a post shows that a change has taken effect. Throws if it can't say. */
function postHas(ref: Ref, pictureId: string, effect: (post: Post) => boolean) {
  return async () =>
    effect(valueOrThrow(await ref.read(postRepositoryProvider).getPost(pictureId)));
}
