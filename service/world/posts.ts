import { Refusal } from '../answers';
import type { Character } from './characters';
import type { Order } from './generations';
import { postsAtStart } from './seeded_posts';
import { users } from './users';
import { area, type World } from './world';

/** The client relies on the same number: see `mostPins` and the text `profilePinLimit`. */
const MOST_PINS = 3;

/** Who may read a post's prompt. */
export const PromptStatus = { private: 0, followers: 1, everybody: 2, followees: 3 } as const;

export interface Post {
  readonly pictureId: string;
  readonly authorId: number;
  /** The settings that the picture was made with. */
  readonly order: Order;
  /** They remain here when their owners delete them. */
  readonly characters: readonly Character[];
  /** Paths in the picture storage. */
  readonly files: readonly [full: string, compressed: string];
  /** In microseconds and unique, since lists are paged by it. */
  readonly postedAt: number;
  /** Likes from people without an account here. */
  readonly outsideLikes: number;
  /**
   * The sort key of the common timeline. Popular posts and the staff's choices get a later time.
   */
  featuredAt: number;
  isStaffChoice: boolean;
  caption: string;
  hashtags: readonly string[];
  promptStatus: number;
  isNsfw: boolean;
  isShadowBanned: boolean;
}

type NewPost = Pick<
  Post,
  | 'pictureId'
  | 'authorId'
  | 'order'
  | 'characters'
  | 'files'
  | 'caption'
  | 'hashtags'
  | 'promptStatus'
>;

/** All posts. Who may see them is decided in `post_audience.ts`. */
class Posts {
  private readonly byId = new Map<string, Post>();
  /** Latest pin first. */
  private pinned: readonly Post[] = [];
  private lastTime = 0;

  constructor(private readonly world: World) {}

  add(post: Post): void {
    this.byId.set(post.pictureId, post);
  }

  publish(values: NewPost): Post {
    const now = this.nextTime();
    const post = {
      ...values,
      postedAt: now,
      featuredAt: now,
      outsideLikes: 0,
      isStaffChoice: false,
      isNsfw: false,
      isShadowBanned: false,
    };
    this.add(post);
    return post;
  }

  /** A post is deleted with its author's account. */
  get(pictureId: string): Post | undefined {
    const post = this.byId.get(pictureId);
    return post && users(this.world).get(post.authorId) ? post : undefined;
  }

  /** Newest first. */
  all(): readonly Post[] {
    return [...this.byId.keys()]
      .flatMap((id) => this.get(id) ?? [])
      .sort((a, b) => b.postedAt - a.postedAt);
  }

  /** In the order of their profile: pinned ones first, then newest first. */
  of(authorId: number): readonly Post[] {
    const own = this.all().filter((post) => post.authorId === authorId);
    return [...new Set([...this.pinsOf(authorId), ...own])];
  }

  remove(post: Post): void {
    this.unpin(post);
    this.byId.delete(post.pictureId);
  }

  pin(post: Post): void {
    if (this.pinned.includes(post)) return;
    if (this.pinsOf(post.authorId).length >= MOST_PINS) {
      throw new Refusal(400, { message: `${MOST_PINS} pictures are already pinned.` });
    }
    this.pinned = [post, ...this.pinned];
  }

  unpin(post: Post): void {
    this.pinned = this.pinned.filter((pin) => pin !== post);
  }

  /** Counts from 1. */
  pinnedOrder(post: Post): number | undefined {
    const index = this.pinsOf(post.authorId).indexOf(post);
    return index < 0 ? undefined : index + 1;
  }

  choose(post: Post): void {
    post.isStaffChoice = true;
    post.featuredAt = this.nextTime();
  }

  private pinsOf(authorId: number): readonly Post[] {
    return this.pinned.filter((post) => post.authorId === authorId);
  }

  private nextTime(): number {
    this.lastTime = Math.max(this.lastTime + 1, this.world.clock.now() * 1000);
    return this.lastTime;
  }
}

export const posts = area((world) => {
  const all = new Posts(world);
  for (const { post, isPinned } of postsAtStart(world).reverse()) {
    all.add(post);
    if (isPinned) all.pin(post);
  }
  return all;
});
