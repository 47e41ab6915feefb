import { randomUUID } from 'node:crypto';
import { seededCollections } from '../seed/collections';
import { seededUser, users } from './users';
import { area, type World } from './world';

export const Role = {
  owner: 0,
  coOwner: 1,
  curator: 2,
  invited: 3,
  declined: 4,
  visitor: 9999,
} as const;
export type Role = (typeof Role)[keyof typeof Role];

/** May edit and delete a collection, and manage its members. */
export const MANAGERS: readonly Role[] = [Role.owner, Role.coOwner];
/** May add and remove posts. */
export const MEMBERS: readonly Role[] = [...MANAGERS, Role.curator];

interface Collector {
  readonly role: Role;
  /** The sender of the invitation, while it is open. */
  readonly inviterId?: number;
}

export interface Collection {
  readonly id: string;
  readonly ownerId: number;
  name: string;
  caption: string;
  /** By user id, in the order in which they joined. */
  readonly collectors: Map<number, Collector>;
  /** The last added first. Ids of deleted posts stay here, but are never sent. */
  pictureIds: readonly string[];
}

export function roleIn(collection: Collection, userId: number): Role {
  return collection.collectors.get(userId)?.role ?? Role.visitor;
}

export function takesPart(collection: Collection, userId: number): boolean {
  return MEMBERS.includes(roleIn(collection, userId));
}

class Collections {
  private readonly byId = new Map<string, Collection>();
  private readonly idByLink = new Map<string, string>();

  constructor(private readonly world: World) {}

  add(ownerId: number, name: string, caption: string, id: string = randomUUID()): Collection {
    const collectors = new Map<number, Collector>([[ownerId, { role: Role.owner }]]);
    const collection = { id, ownerId, name, caption, collectors, pictureIds: [] };
    this.byId.set(id, collection);
    return collection;
  }

  /** A collection is deleted with its owner's account. */
  get(id: string): Collection | undefined {
    const collection = this.byId.get(id);
    return collection && users(this.world).get(collection.ownerId) ? collection : undefined;
  }

  /** Newest first. */
  all(): readonly Collection[] {
    return [...this.byId.keys()].flatMap((id) => this.get(id) ?? []).reverse();
  }

  remove({ id }: Collection): void {
    this.byId.delete(id);
  }

  addLink({ id }: Collection, linkId: string = randomUUID()): string {
    this.idByLink.set(linkId, id);
    return linkId;
  }

  withLink(linkId: string): Collection | undefined {
    return this.get(this.idByLink.get(linkId) ?? '');
  }
}

export const collections = area((world) => {
  const all = new Collections(world);
  for (const seed of seededCollections) {
    const ownerId = seededUser(world, seed.owner).id;
    const collection = all.add(ownerId, seed.name, seed.caption, seed.id);
    collection.pictureIds = seed.posts;
    if (seed.inviteLink) all.addLink(collection, seed.inviteLink);
    for (const [role, usernames] of seed.collectors ?? []) {
      const collector = { role: Role[role], ...(role === 'invited' && { inviterId: ownerId }) };
      for (const name of usernames)
        collection.collectors.set(seededUser(world, name).id, collector);
    }
  }
  return all;
});
