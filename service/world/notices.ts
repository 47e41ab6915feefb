import { HOUR } from '../clock';
import { DELETED_PICTURE, NOTICED_MEMBER, seededNotices } from '../seed/notices';
import { blocks } from './blocks';
import { characters } from './characters';
import { type Comment, comments } from './comments';
import { mentionsIn } from './mentions';
import type { Notice, Occasion, Parties } from './notice';
import { pushNotice } from './notice_push';
import { type Post, posts } from './posts';
import { privacy } from './privacy';
import { restrictions } from './restrictions';
import { seededUser, users } from './users';
import { area, type World } from './world';

/** Events that can be undone and repeated. Only the last one is listed. */
const REPEATABLE: readonly Occasion['kind'][] = ['follow', 'like', 'captionMention', 'collection'];

/** People's notifications. There are none about one's own actions, or from blocked people. */
class Notices {
  private all: readonly Notice[] = [];
  private lastId = 0;

  constructor(private readonly world: World) {}

  /** Adds a notification and sends it to the receiver's device. */
  tell(parties: Parties, occasion: Occasion, at = this.world.clock.now()): void {
    const { to, by } = parties;
    if (by === to || (by !== undefined && blocks(this.world).between(to, by))) return;
    this.lastId += 1;
    const notice = { ...occasion, to, by, at, id: this.lastId };
    this.all = [notice, ...this.all.filter((earlier) => !isRepeatedBy(earlier, notice))];
    pushNotice(this.world, parties, occasion);
  }

  tellOfComment({ id: commentId, writerId: by, body, writtenAt }: Comment, post: Post): void {
    this.tell({ to: post.authorId, by }, { kind: 'comment', post, commentId }, writtenAt);
    for (const to of this.mentionedIn(body, by, post)) {
      this.tell({ to, by }, { kind: 'commentMention', post, commentId }, writtenAt);
    }
  }

  /** People whom the previous caption already mentioned are not notified again. */
  tellOfCaption(post: Post, before = '', at = this.world.clock.now()): void {
    const by = post.authorId;
    const told = this.mentionedIn(before, by, post);
    for (const to of this.mentionedIn(post.caption, by, post)) {
      if (!told.includes(to)) this.tell({ to, by }, { kind: 'captionMention', post }, at);
    }
  }

  /** Newest first. */
  of(userId: number): readonly Notice[] {
    return this.all
      .filter((notice) => notice.to === userId && this.stillHolds(notice))
      .sort((a, b) => b.at - a.at);
  }

  /** Only people who may see the post. */
  private mentionedIn(text: string, writerId: number, post: Post): readonly number[] {
    const { world } = this;
    return mentionsIn(world, writerId, text)
      .flatMap(({ username, valid }) => (valid && users(world).withName(username)?.id) || [])
      .filter((id) => privacy(world).maySee(id, post.authorId));
  }

  /** A notification disappears with the account that caused it, and with its comment. */
  private stillHolds(notice: Notice): boolean {
    const { world } = this;
    const { to, by } = notice;
    if (by === undefined) return true;
    if (!users(world).get(by) || blocks(world).between(to, by)) return false;
    if (restrictions(world).isFrozen(by, world.clock.now())) return false;
    return !('commentId' in notice) || comments(world).get(notice.commentId)?.isHidden === false;
  }
}

function isRepeatedBy(earlier: Notice, later: Notice): boolean {
  return REPEATABLE.includes(later.kind) && deedOf(earlier) === deedOf(later);
}

function deedOf(notice: Notice): string {
  const post = 'post' in notice ? notice.post.pictureId : '';
  const collection = notice.kind === 'collection' ? notice.collectionId : '';
  return [notice.kind, notice.to, notice.by, post, collection].join();
}

export const notices = area((world) => {
  const all = new Notices(world);
  const to = seededUser(world, NOTICED_MEMBER).id;
  for (const seed of seededNotices) {
    const by = 'by' in seed ? seededUser(world, seed.by).id : undefined;
    all.tell({ to, by }, occasionOf(world, to, seed), world.startedAt - seed.hoursAgo * HOUR);
  }
  for (const post of posts(world).all()) all.tellOfCaption(post, '', post.postedAt / 1000);
  for (const comment of comments(world).all()) {
    all.tellOfComment(comment, posts(world).get(comment.pictureId)!);
  }
  return all;
});

function occasionOf(world: World, userId: number, seed: (typeof seededNotices)[number]): Occasion {
  if (seed.kind === 'characterFromPicture') {
    return { kind: seed.kind, characterId: characters(world).of(userId).at(-1)!.id };
  }
  if (!('pictureId' in seed)) return seed;
  const { kind, pictureId } = seed;
  const deleted = { pictureId, files: [DELETED_PICTURE, DELETED_PICTURE] } as const;
  return { kind, post: posts(world).get(pictureId) ?? deleted };
}
