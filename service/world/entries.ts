/*
 * Keeps contest entries in memory, one for each post, with the votes inside the entry. Points
 * aren't stored: they are summed from the votes whenever they are asked for, either in total or
 * for the last six hours. The seeding at the end looks up contests and posts in their own areas
 * and turns seeded points into votes, so seeded and later votes are counted alike.
 */
import { DAY, HOUR } from '../clock';
import { contests as seededContests } from '../seed/contests';
import { type Contest, contests } from './contests';
import { type Post, posts } from './posts';
import { seededUser } from './users';
import { area, type World } from './world';

const RECENT = 6 * HOUR;

interface Vote {
  /** Undefined for people without an account here. */
  readonly voterId?: number;
  readonly point: number;
  readonly at: number;
}

export interface Entry {
  readonly contest: Contest;
  readonly post: Post;
  readonly enteredAt: number;
  readonly votes: Vote[];
}

/** The contest entries of posts, and their votes. A post can enter only one contest. */
class Entries {
  /**
   * The key is the post object itself, not its picture id, so lookups need the same object that
   * `posts` returns.
   */
  private readonly byPost = new Map<Post, Entry>();

  constructor(private readonly world: World) {}

  add(entry: Entry): void {
    this.byPost.set(entry.post, entry);
  }

  /** Also removes its votes. */
  remove(entry: Entry): void {
    this.byPost.delete(entry.post);
  }

  of(post: Post): Entry | undefined {
    return this.byPost.get(post);
  }

  /** Latest first, without those of deleted posts. */
  in(contest: Contest): readonly Entry[] {
    // Deleting a post doesn't have to touch this map: an entry is skipped once `posts` no longer
    // returns the same object for its picture id.
    return [...this.byPost.values()]
      .filter(({ post }) => posts(this.world).get(post.pictureId) === post)
      .filter((entry) => entry.contest === contest)
      .sort((a, b) => b.enteredAt - a.enteredAt);
  }

  /** Days start at midnight UTC. */
  hasVotedToday(userId: number, { votes }: Entry): boolean {
    // Compares day numbers, not a span of 24 hours: after a vote at 23:59 UTC, the next is
    // possible at 00:00.
    const today = Math.floor(this.world.clock.now() / DAY);
    return votes.some(({ voterId, at }) => voterId === userId && Math.floor(at / DAY) === today);
  }

  recentPoints({ votes }: Entry): number {
    const since = this.world.clock.now() - RECENT;
    return pointsOf({ votes: votes.filter(({ at }) => at > since) });
  }
}

export function pointsOf({ votes }: Pick<Entry, 'votes'>): number {
  return votes.reduce((sum, { point }) => sum + point, 0);
}

export const entries = area((world) => {
  const all = new Entries(world);
  const now = world.startedAt;
  for (const seed of seededContests) {
    const contest = contests(world).get(seed.id)!;
    for (const { pictureId, points, voter } of seed.entries) {
      const post = posts(world).get(pictureId)!;
      // `postedAt` is divided by 1000 to bring it to the scale of the clock, with which vote times
      // are compared.
      const enteredAt = post.postedAt / 1000;
      // The second vote lies one hour before the start, so it counts as recent for the first five
      // hours of the world.
      const votes: Vote[] = [
        { point: points[0], at: enteredAt },
        { point: points[1], at: now - HOUR },
      ];
      if (voter) votes.push({ voterId: seededUser(world, voter).id, point: 1, at: now });
      all.add({ contest, post, enteredAt, votes });
    }
  }
  return all;
});
