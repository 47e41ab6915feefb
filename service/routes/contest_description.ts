/*
 * Turns a post's part in contests into response fields: its entry, whether the caller has voted
 * for it today, and one emblem for each of its results.
 */
import type { Call } from '../http';
import type { Metal } from '../pictures/emblem';
import { contests } from '../world/contests';
import { entries, pointsOf } from '../world/entries';
import type { Post } from '../world/posts';
import { requireUser } from '../world/sessions';
import { resultsOfPost, type Standing } from '../world/standings';

/**
 * Ascending by last rank, because the lookup takes the first tier that fits; Infinity guarantees
 * that one does.
 */
const tiers: readonly (readonly [lastRank: number, metal: Metal])[] = [
  [1, 'gold'],
  [10, 'silver'],
  [200, 'bronze'],
  [500, 'amethyst'],
  [Infinity, 'jade'],
];

/** The contest fields that every post has. */
export function describeParticipation(call: Call, post: Post) {
  const { world } = call;
  const entry = entries(world).of(post);
  // Only a post with an entry needs a session here, because the vote check is skipped otherwise.
  return {
    contest_id: entry?.contest.id ?? null,
    contest_name: entry?.contest.name ?? null,
    contest_point: entry ? pointsOf(entry) : null,
    is_voted_today: entry ? entries(world).hasVotedToday(requireUser(call).id, entry) : false,
    emblem_data: resultsOfPost(world, post).map((result) => describeEmblem(call, result)),
  };
}

/** Each contest has one emblem per tier of ranks. */
export function describeEmblem(call: Call, { contest, rank }: Standing<unknown>) {
  const tier = tiers.findIndex(([lastRank]) => rank <= lastRank);
  const [, metal] = tiers[tier]!;
  // For the contest at index 2 and rank 7, the tier index is 1 and the id is 2 * 5 + 1 + 1 = 12.
  // Reordering contests or adding a tier changes existing ids.
  return {
    emblem_id: contests(call.world).all.indexOf(contest) * tiers.length + tier + 1,
    name: `${contest.name} (${metal})`,
    s3: call.fileUrl(`/emblem/${metal}.webp`),
  };
}
