/*
 * Keeps all likes in a single list, latest first, and answers every question by filtering it.
 * Adding and removing replace the list instead of changing it, so the order holds without sorting.
 * Each like remembers the device its account was using at the time, which lets `add` refuse a
 * second like from that device.
 */
import { Refusal } from '../answers';
import { seededLikes } from '../seed/posts';
import { devices } from './devices';
import { type Post, posts } from './posts';
import { seededUser } from './users';
import { area, type World } from './world';

interface Like {
  readonly userId: number;
  readonly pictureId: string;
  /**
   * Missing on seeded likes and on those of accounts with no registered device. Such likes never
   * block another one.
   */
  readonly device?: string;
}

class Likes {
  constructor(
    private readonly world: World,
    /** Latest first. */
    private all: readonly Like[],
  ) {}

  has(userId: number, post: Post): boolean {
    return this.for(post).some((like) => like.userId === userId);
  }

  count(post: Post): number {
    // `outsideLikes` is a number on the post with no records behind it, so those likes can't be
    // listed or removed here.
    return post.outsideLikes + this.for(post).length;
  }

  /** The posts that somebody likes, latest like first. */
  of(userId: number): readonly Post[] {
    return this.all
      .filter((like) => like.userId === userId)
      .flatMap((like) => posts(this.world).get(like.pictureId) ?? []);
  }

  /** A device can like a post only once, whatever account is used. */
  add(userId: number, post: Post): void {
    const device = devices(this.world).of(userId);
    // Without the check for undefined, an account with no device would match every like that has
    // none, including the seeded ones.
    if (device !== undefined && this.for(post).some((like) => like.device === device)) {
      throw new Refusal(400, { detail: 'already liked in another account on this device' });
    }
    this.all = [{ userId, pictureId: post.pictureId, device }, ...this.all];
  }

  remove(userId: number, { pictureId }: Post): void {
    // A like stays if either the person or the picture differs. Removing one that doesn't exist
    // changes nothing.
    this.all = this.all.filter((like) => like.userId !== userId || like.pictureId !== pictureId);
  }

  private for({ pictureId }: Post): readonly Like[] {
    return this.all.filter((like) => like.pictureId === pictureId);
  }
}

export const likes = area((world) => {
  // The seeded order is taken as it is, so each person's pictures must be listed latest first.
  const seeded = Object.entries(seededLikes).flatMap(([username, pictureIds]) =>
    pictureIds.map((pictureId) => ({ userId: seededUser(world, username).id, pictureId })),
  );
  return new Likes(world, seeded);
});
