import { HOUR } from '../clock';
import { type SeededComment, seededComments } from '../seed/comments';
import { posts } from './posts';
import { seededUser } from './users';
import { area, type World } from './world';

/** No account has this id. */
const DELETED_WRITER = 0;

export interface Comment {
  readonly id: number;
  readonly pictureId: string;
  /** A comment outlives its writer's account. */
  readonly writerId: number;
  readonly body: string;
  readonly writtenAt: number;
  /** The comment that a reply belongs to. There are no replies to replies. */
  readonly parentId?: number | undefined;
  /** One of the writer's posts, shown with a reply. */
  readonly replyPictureId?: string | undefined;
  /** Hidden by the post's owner. A hidden comment also hides its replies. */
  isHidden: boolean;
}

/** All comments and replies. Lists are sorted oldest first. */
class Comments {
  private readonly byId = new Map<number, Comment>();
  private lastId = 0;

  constructor(private readonly world: World) {}

  add(values: Omit<Comment, 'id'>): Comment {
    this.lastId += 1;
    const comment = { ...values, id: this.lastId };
    this.byId.set(comment.id, comment);
    return comment;
  }

  /** A comment is deleted with its post. */
  get(id: number): Comment | undefined {
    const comment = this.byId.get(id);
    return comment && posts(this.world).get(comment.pictureId) ? comment : undefined;
  }

  all(): readonly Comment[] {
    return [...this.byId.keys()].flatMap((id) => this.get(id) ?? []);
  }

  repliesTo(parent: Comment): readonly Comment[] {
    return this.all().filter(({ parentId }) => parentId === parent.id);
  }

  remove(comment: Comment): void {
    for (const { id } of [comment, ...this.repliesTo(comment)]) this.byId.delete(id);
  }
}

export const comments = area((world) => {
  const all = new Comments(world);
  const plant = (pictureId: string, seed: SeededComment, parentId?: number) => {
    const { id } = all.add({
      pictureId,
      parentId,
      writerId: seed.writer ? seededUser(world, seed.writer).id : DELETED_WRITER,
      body: seed.body,
      writtenAt: world.startedAt - seed.hoursAgo * HOUR,
      replyPictureId: seed.picture,
      isHidden: seed.isHidden ?? false,
    });
    for (const reply of seed.replies ?? []) plant(pictureId, reply, id);
  };
  for (const [pictureId, seeds] of Object.entries(seededComments)) {
    for (const seed of seeds) plant(pictureId, seed);
  }
  return all;
});
