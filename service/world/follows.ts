/*
 * Holds one record for each pair of follower and followee, whose kind tells a follow from an open
 * request. A request becomes a follow by changing the kind of its record, so a pair can't be both
 * at once. The lists are computed from the one map on each call, and accepting a request also
 * reports the deed to the missions of the follower.
 */
import { seededFollowRequests, seededFollows } from '../seed/relations';
import { missions } from './missions';
import { seededUser, type User, users } from './users';
import { area, type World } from './world';

interface Follow {
  readonly followerId: number;
  readonly followeeId: number;
  /** An accepted request stays in the followee's list of requests. */
  readonly kind: 'direct' | 'requested' | 'accepted';
}

/** Follows and follow requests. Lists are sorted latest first. */
class Follows {
  /**
   * The insertion order of this map is the order in time on which the lists rely.
   */
  private readonly all = new Map<string, Follow>();

  constructor(private readonly world: World) {}

  has(followerId: number, followeeId: number): boolean {
    const follow = this.all.get(keyOf(followerId, followeeId));
    return follow !== undefined && follow.kind !== 'requested';
  }

  isRequested(followerId: number, followeeId: number): boolean {
    return this.all.get(keyOf(followerId, followeeId))?.kind === 'requested';
  }

  /**
   * Setting a pair that already exists keeps its place in the map. An accepted request is
   * therefore listed by when it was made, not by when it was accepted.
   */
  set(followerId: number, followeeId: number, kind: Follow['kind']): void {
    this.all.set(keyOf(followerId, followeeId), { followerId, followeeId, kind });
  }

  /**
   * The deed is credited to the person who asked, not to the one who accepts.
   */
  accept(followerId: number, followeeId: number): void {
    this.set(followerId, followeeId, 'accepted');
    missions(this.world).did(followerId, 'FOLLOW');
  }

  acceptAll(followeeId: number): void {
    for (const { id } of this.requestersOf(followeeId)) {
      // `requestersOf` also returns people who were accepted earlier. Without this check, each of
      // them would be credited with another follow.
      if (this.isRequested(id, followeeId)) this.accept(id, followeeId);
    }
  }

  /** Ends a follow, or withdraws a request. */
  remove(followerId: number, followeeId: number): void {
    this.all.delete(keyOf(followerId, followeeId));
  }

  followersOf(userId: number): readonly User[] {
    // Open requests don't count as followers. Ids for which `users` has no account are dropped,
    // since `flatMap` flattens the empty array away.
    return this.latestFirst()
      .filter(({ followeeId, kind }) => followeeId === userId && kind !== 'requested')
      .flatMap(({ followerId }) => users(this.world).get(followerId) ?? []);
  }

  followeesOf(userId: number): readonly User[] {
    return this.latestFirst()
      .filter(({ followerId, kind }) => followerId === userId && kind !== 'requested')
      .flatMap(({ followeeId }) => users(this.world).get(followeeId) ?? []);
  }

  /** The people who have asked to follow somebody, accepted or not. */
  requestersOf(userId: number): readonly User[] {
    return this.latestFirst()
      .filter(({ followeeId, kind }) => followeeId === userId && kind !== 'direct')
      .flatMap(({ followerId }) => users(this.world).get(followerId) ?? []);
  }

  private latestFirst(): readonly Follow[] {
    return [...this.all.values()].reverse();
  }
}

function keyOf(followerId: number, followeeId: number): string {
  // The space keeps pairs apart: 1 and 23 give "1 23", while 12 and 3 give "12 3".
  return `${followerId} ${followeeId}`;
}

export const follows = area((world) => {
  // Seeds go through `set`, not `accept`, so they earn no mission progress. Requests come second
  // and would replace a direct follow of the same pair.
  const all = new Follows(world);
  const idOf = (username: string) => seededUser(world, username).id;
  for (const [follower, followees] of Object.entries(seededFollows)) {
    for (const followee of followees) all.set(idOf(follower), idOf(followee), 'direct');
  }
  for (const { from, to, isAccepted } of seededFollowRequests) {
    all.set(idOf(from), idOf(to), isAccepted ? 'accepted' : 'requested');
  }
  return all;
});
