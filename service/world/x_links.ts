import { randomUUID } from 'node:crypto';
import { DAY } from '../clock';
import { seededXLinks } from '../seed/relations';
import { configuration } from './configuration';
import { seededUser } from './users';
import { area, type World } from './world';

/** Linked X accounts. Both limits count the posts of the last 24 hours. */
class XLinks {
  private readonly linked = new Set<number>();
  private readonly authorizations = new Map<string, number>();
  private readonly posts: { readonly userId: number; readonly at: number }[] = [];

  constructor(private readonly world: World) {}

  isLinked(userId: number): boolean {
    return this.linked.has(userId);
  }

  /** Returns the secret that tells the consent page whose account to link. */
  beginLink(userId: number): string {
    const secret = randomUUID();
    this.authorizations.set(secret, userId);
    return secret;
  }

  /** A secret works only once. */
  finishLink(secret: string): boolean {
    const userId = this.authorizations.get(secret);
    if (userId !== undefined) this.linked.add(userId);
    return this.authorizations.delete(secret);
  }

  unlink(userId: number): void {
    this.linked.delete(userId);
  }

  postCount(userId: number): number {
    return this.recentPosts().filter((post) => post.userId === userId).length;
  }

  appPostCount(): number {
    return this.recentPosts().length;
  }

  /** Shares a post if the account is linked and neither limit is reached. */
  share(userId: number): void {
    const limits = configuration(this.world);
    if (!this.isLinked(userId)) return;
    if (this.postCount(userId) >= limits.number('x_user_post_limit')) return;
    if (this.appPostCount() >= limits.number('x_app_post_limit')) return;
    this.posts.push({ userId, at: this.world.clock.now() });
  }

  private recentPosts() {
    return this.posts.filter(({ at }) => at > this.world.clock.now() - DAY);
  }
}

export const xLinks = area((world) => {
  const all = new XLinks(world);
  for (const [username, postCount] of Object.entries(seededXLinks)) {
    const { id } = seededUser(world, username);
    all.finishLink(all.beginLink(id));
    for (let shared = 0; shared < postCount; shared++) all.share(id);
  }
  return all;
});
