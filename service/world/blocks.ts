import { seededBlocks } from '../seed/relations';
import { follows } from './follows';
import { seededUser, type User, users } from './users';
import { area, type World } from './world';

/** Who has blocked whom. */
class Blocks {
  private readonly blockedBy = new Map<number, Set<number>>();

  constructor(private readonly world: World) {}

  has(blockerId: number, blockedId: number): boolean {
    return this.blockedBy.get(blockerId)?.has(blockedId) ?? false;
  }

  /** Whether either of them has blocked the other. */
  between(oneId: number, otherId: number): boolean {
    return this.has(oneId, otherId) || this.has(otherId, oneId);
  }

  /** The people whom somebody has blocked, latest first. */
  of(blockerId: number): readonly User[] {
    return [...(this.blockedBy.get(blockerId) ?? [])]
      .reverse()
      .flatMap((id) => users(this.world).get(id) ?? []);
  }

  /** Blocking removes the follows in both directions. Unblocking doesn't restore them. */
  add(blockerId: number, blockedId: number): void {
    this.blockedBy.set(
      blockerId,
      (this.blockedBy.get(blockerId) ?? new Set<number>()).add(blockedId),
    );
    follows(this.world).remove(blockerId, blockedId);
    follows(this.world).remove(blockedId, blockerId);
  }

  lift(blockerId: number, blockedId: number): void {
    this.blockedBy.get(blockerId)?.delete(blockedId);
  }
}

export const blocks = area((world) => {
  const all = new Blocks(world);
  for (const { blocker, blocked } of seededBlocks) {
    all.add(seededUser(world, blocker).id, seededUser(world, blocked).id);
  }
  return all;
});
