import { privateAccounts, seededAudiences } from '../seed/relations';
import { blocks } from './blocks';
import { follows } from './follows';
import { seededUser } from './users';
import { area, type World } from './world';

/** Everybody, people whom the person follows, or nobody. */
export const AUDIENCES = ['PUBLIC', 'FOLLOWING_ONLY', 'PRIVATE'] as const;
export const CONTENT_FILTERS = ['SAFETY_ONLY', 'ALL'] as const;

interface Choices {
  isPrivate: boolean;
  filter: (typeof CONTENT_FILTERS)[number];
  comments: (typeof AUDIENCES)[number];
  mentions: (typeof AUDIENCES)[number];
}

/** People's privacy settings, and what they allow others. */
class Privacy {
  private readonly choices = new Map<number, Choices>();

  constructor(private readonly world: World) {}

  of(userId: number): Choices {
    const choices = this.choices.get(userId) ?? {
      isPrivate: false,
      filter: 'SAFETY_ONLY',
      comments: 'PUBLIC',
      mentions: 'PUBLIC',
    };
    this.choices.set(userId, choices);
    return choices;
  }

  /** Whether somebody may see the owner's posts, and who follows the owner. */
  maySee(viewerId: number, ownerId: number): boolean {
    if (viewerId === ownerId) return true;
    if (blocks(this.world).between(viewerId, ownerId)) return false;
    return !this.of(ownerId).isPrivate || follows(this.world).has(viewerId, ownerId);
  }

  /** Whether the owner lets somebody comment on their posts, or mention them. */
  allows(ownerId: number, deed: 'comments' | 'mentions', writerId: number): boolean {
    const audience = this.of(ownerId)[deed];
    if (audience === 'PRIVATE' || blocks(this.world).between(ownerId, writerId)) return false;
    return (
      audience === 'PUBLIC' || ownerId === writerId || follows(this.world).has(ownerId, writerId)
    );
  }
}

export const privacy = area((world) => {
  const all = new Privacy(world);
  for (const username of privateAccounts) all.of(seededUser(world, username).id).isPrivate = true;
  for (const [username, audiences] of Object.entries(seededAudiences)) {
    Object.assign(all.of(seededUser(world, username).id), audiences);
  }
  return all;
});
