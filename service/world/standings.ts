import { type Contest, contests } from './contests';
import { entries, pointsOf } from './entries';
import type { Post } from './posts';
import type { World } from './world';

/** The rank of a post, or of a person by their id, in a contest. */
export interface Standing<Holder> {
  readonly contest: Contest;
  readonly holder: Holder;
  readonly point: number;
  readonly rank: number;
}

export function postStandings(world: World, contest: Contest): readonly Standing<Post>[] {
  const all = entries(world).in(contest);
  return ranked(contest, new Map(all.map((entry) => [entry.post, pointsOf(entry)])));
}

/** A person's points are the sum of their entries' points. */
export function userStandings(world: World, contest: Contest): readonly Standing<number>[] {
  const sums = new Map<number, number>();
  for (const { holder, point } of postStandings(world, contest)) {
    sums.set(holder.authorId, (sums.get(holder.authorId) ?? 0) + point);
  }
  return ranked(contest, sums);
}

/** A person's results in finished contests. Each comes with an emblem. */
export function resultsOfUser(world: World, userId: number): readonly Standing<number>[] {
  return contests(world)
    .over()
    .flatMap((contest) => userStandings(world, contest))
    .filter(({ holder }) => holder === userId);
}

export function resultsOfPost(world: World, post: Post): readonly Standing<Post>[] {
  const contest = entries(world).of(post)?.contest;
  if (contest === undefined || !contests(world).over().includes(contest)) return [];
  return postStandings(world, contest).filter(({ holder }) => holder === post);
}

function ranked<Holder>(contest: Contest, points: Map<Holder, number>): Standing<Holder>[] {
  return [...points]
    .sort(([, a], [, b]) => b - a)
    .map(([holder, point], index) => {
      const outsidersAhead = Math.max(0, contest.outsiders - point);
      return { contest, holder, point, rank: index + 1 + outsidersAhead };
    });
}
