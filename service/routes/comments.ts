/*
 * Lists, writes, deletes and hides the comments on posts. A post comes from the form through
 * namedPost and a comment through commentIn; parentIn ties the two together and keeps threads one
 * level deep. Visibility is decided in maySee, which the listing, the replies and the choice of a
 * parent all use, so a comment that the caller can't see can't be answered either. Writers delete
 * their comments, while owners of posts hide and show what stands under them.
 */
import { fieldRefusal, forbidden, notFound, OK } from '../answers';
import type { App, Call } from '../http';
import { blocks } from '../world/blocks';
import { type Comment, comments } from '../world/comments';
import { follows } from '../world/follows';
import { mentionsIn } from '../world/mentions';
import { missions } from '../world/missions';
import { notices } from '../world/notices';
import { namedPost } from '../world/post_audience';
import { type Post, posts } from '../world/posts';
import { privacy } from '../world/privacy';
import { restrictions } from '../world/restrictions';
import { requireUser } from '../world/sessions';
import { type User, users } from '../world/users';

/**
 * The warning_type that is reported as a ban, as long as the restriction is in force.
 */
const BANNED = 3;

export function register(app: App): void {
  // A reply that was hidden on its own is listed with the comments, where its owner can show it
  // again.
  app.post('/comment/get/', (call) => {
    const { world } = call;
    const viewer = requireUser(call);
    const post = postInForm(call);
    // repliesUnder leaves hidden replies out, so without the isHidden branch they would be in
    // neither list. maySee then limits hidden entries to the owner of the post.
    const listed = comments(world)
      .all()
      .filter(({ pictureId }) => pictureId === post.pictureId)
      .filter((comment) => comment.parentId === undefined || comment.isHidden)
      .filter((comment) => maySee(call, comment));
    return {
      ...describeCounted(call, listed),
      comment_privacy: privacy(world).of(post.authorId).comments,
      is_picture_owner: post.authorId === viewer.id,
      is_followed_by_picture_owner: follows(world).has(post.authorId, viewer.id),
    };
  });

  app.post('/reply/get/', (call) =>
    describeCounted(call, repliesUnder(call, parentIn(call, 'comment_id', postInForm(call)))),
  );

  app.post('/comment/post/', (call) => {
    const { world, form } = call;
    const writer = requireUser(call);
    const post = postInForm(call);
    const body = form.text('body');
    if (body === '') throw fieldRefusal('body', 'This field may not be blank.');
    if (!privacy(world).allows(post.authorId, 'comments', writer.id)) throw forbidden();
    // Here reply_id names the comment being answered. parentIn turns down one that is itself a
    // reply, or that belongs to another post.
    const parent = form.has('reply_id') ? parentIn(call, 'reply_id', post) : undefined;
    // Building the argument runs the last check, ownPictureInForm, so a refusal there still stores
    // nothing. It runs only for replies; a reply_picture_id sent with a top-level comment is
    // ignored.
    const comment = comments(world).add({
      pictureId: post.pictureId,
      writerId: writer.id,
      body,
      writtenAt: world.clock.now(),
      parentId: parent?.id,
      replyPictureId: parent && ownPictureInForm(call),
      isHidden: false,
    });
    notices(world).tellOfComment(comment, post);
    missions(world).did(writer.id, 'COMMENT');
    return describeComment(call, comment);
  });

  app.post('/comment/delete/', (call) => {
    const comment = commentIn(call, 'comment_id');
    // The owner of the post can't delete a stranger's comment, only hide it.
    if (comment.writerId !== requireUser(call).id) throw forbidden();
    comments(call.world).remove(comment);
    return OK;
  });

  app.patch('/comment/hide/', (call) => {
    const comment = commentIn(call, 'comment_id');
    if (!isOnOwnPost(call, comment)) throw forbidden();
    // Works as a switch: the same request sent twice leaves the comment as it was.
    comment.isHidden = !comment.isHidden;
    return OK;
  });
}

function postInForm(call: Call): Post {
  return namedPost(call.world, requireUser(call), call.form.text('picture_id'));
}

function ownPictureInForm(call: Call): string | undefined {
  const id = call.form.optionalText('reply_picture_id');
  // The picture is optional, so an absent id passes as undefined. An id without a post has no
  // author to match the caller and is refused like somebody else's post.
  if (id === undefined || posts(call.world).get(id)?.authorId === requireUser(call).id) return id;
  throw fieldRefusal('reply_picture_id', 'This is not one of your posts.');
}

function commentIn(call: Call, field: string): Comment {
  // Called only for its refusal, so that nobody can look up comments without being signed in.
  requireUser(call);
  const comment = comments(call.world).get(call.form.integer(field));
  if (comment) return comment;
  throw notFound();
}

function parentIn(call: Call, field: string, post: Post): Comment {
  const comment = commentIn(call, field);
  // All three failures, another post, a reply as parent, or a comment the caller may not see, give
  // the same not found.
  const isParent = comment.pictureId === post.pictureId && comment.parentId === undefined;
  if (isParent && maySee(call, comment)) return comment;
  throw notFound();
}

function isOnOwnPost(call: Call, comment: Comment): boolean {
  // When the post is gone there is no author to compare, and the answer is false.
  return posts(call.world).get(comment.pictureId)?.authorId === requireUser(call).id;
}

function maySee(call: Call, comment: Comment): boolean {
  // A block outranks ownership, so even the owner of the post doesn't see the other side's
  // comments. Otherwise, if 5 writes under a post by 8 and 8 hides it, 8 still sees the comment
  // and 5 doesn't.
  if (blocks(call.world).between(requireUser(call).id, comment.writerId)) return false;
  return !comment.isHidden || isOnOwnPost(call, comment);
}

/**
 * Hidden replies are dropped even for the owner of the post, who finds them among the comments.
 * reply_count is taken from here too and so agrees with what /reply/get/ returns.
 */
function repliesUnder(call: Call, parent: Comment): readonly Comment[] {
  return comments(call.world)
    .repliesTo(parent)
    .filter((reply) => !reply.isHidden && maySee(call, reply));
}

function describeCounted(call: Call, list: readonly Comment[]) {
  const described = list.map((comment) => describeComment(call, comment));
  // The comments are sent under their positions as keys, not as an array: two of them give {count:
  // 2, "0": …, "1": …}, and none gives {count: 0}.
  return { count: list.length, ...Object.fromEntries(described.entries()) };
}

/** Comments of deleted or restricted accounts are sent too: it is up to clients to hide them. */
function describeComment(call: Call, comment: Comment) {
  const { world } = call;
  const writer = users(world).get(comment.writerId);
  // Depends on the world's clock, so a restriction can end without any change to the comment. A
  // ban is reported only while this is true.
  const isFrozen = restrictions(world).isFrozen(comment.writerId, world.clock.now());
  // A reply picture whose post has been deleted is sent as null in both fields.
  const picture = posts(world).get(comment.replyPictureId ?? '');
  return {
    comment_id: comment.id,
    s3: describeIcons(call, writer),
    username: writer?.username ?? '',
    name: writer?.name ?? null,
    body: comment.body,
    time: new Date(comment.writtenAt).toISOString(),
    is_hidden: comment.isHidden,
    mentions: mentionsIn(world, comment.writerId, comment.body),
    reply_count: repliesUnder(call, comment).length,
    reply_id: comment.parentId ?? null,
    reply_picture_id: picture?.pictureId ?? null,
    reply_picture_s3: picture ? call.fileUrl(picture.files[1]) : null,
    is_active: writer !== undefined,
    is_restricted: isFrozen,
    is_banned: isFrozen && restrictions(world).of(comment.writerId).warning_type === BANNED,
  };
}

/** Always two URLs, which are empty for people without a picture. */
export function describeIcons(call: Call, user: User | undefined): readonly string[] {
  // A missing account and an empty list of icons both take the second branch, so clients can read
  // two entries without checking the length.
  return user?.icons.length ? user.icons.map((icon) => call.fileUrl(icon)) : ['', ''];
}
