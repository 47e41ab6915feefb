/*
 * Builds the client's view of a post and converts post times between stored numbers and text. The
 * view depends on the caller: likes, follows, ownership and the visible prompt are worked out for
 * the signed-in viewer. Times are kept in microseconds, finer than Date can hold, so writeTime and
 * readTime carry the last three digits separately and must stay each other's inverse.
 */
import { fieldRefusal } from '../answers';
import type { Call } from '../http';
import { themeWithId } from '../seed/themes';
import { follows } from '../world/follows';
import { likes } from '../world/likes';
import { promptFor } from '../world/post_audience';
import { type Post, posts } from '../world/posts';
import { requireUser } from '../world/sessions';
import { users } from '../world/users';
import { describeParticipation } from './contest_description';

/** A post for this caller, as in all lists and the detail. */
export function describePost(call: Call, post: Post) {
  const { world } = call;
  const { order } = post;
  const viewer = requireUser(call);
  // The author may not be found; the username, name and avatar are then undefined.
  const author = users(world).get(post.authorId);
  // Compared with undefined below because 0 may be a valid position and would fail a plain truth
  // test.
  const pinnedOrder = posts(world).pinnedOrder(post);
  return {
    picture_id: post.pictureId,
    username: author?.username,
    name: author?.name,
    avatar: author?.icons.map((icon) => call.fileUrl(icon)),
    is_me: post.authorId === viewer.id,
    is_follow: follows(world).has(viewer.id, post.authorId),
    s3: post.files.map((file) => call.fileUrl(file)),
    caption: post.caption,
    posted_at: writeTime(post.postedAt),
    favorite_count: likes(world).count(post),
    is_favorite: likes(world).has(viewer.id, post),
    theme_id: order.themeId ?? null,
    theme_name: themeWithId(order.themeId)?.name ?? null,
    is_i2i: order.method === 'i2i',
    is_style_transfer: order.isStyleTransfer ?? false,
    model: order.model,
    prompt_status: post.promptStatus,
    raw_character: promptFor(world, viewer, post),
    is_nsfw: post.isNsfw,
    is_shadowban: post.isShadowBanned,
    is_pinned: pinnedOrder !== undefined,
    pinned_order: pinnedOrder ?? null,
    ...describeParticipation(call, post),
  };
}

export function describePosts(call: Call, list: readonly Post[]) {
  return list.map((post) => describePost(call, post));
}

/**
 * 1500042 microseconds split into 1500 milliseconds and a rest of "042", which gives a time ending
 * in "01.500042Z". Without the padding, the rest 42 would read as 420.
 */
function writeTime(microseconds: number): string {
  const rest = String(microseconds % 1000).padStart(3, '0');
  return new Date(Math.floor(microseconds / 1000)).toISOString().replace('Z', `${rest}Z`);
}

/** Parses a time that a client sends back, in microseconds. */
export function readTime(field: string, text: string): number {
  const milliseconds = Date.parse(text);
  if (Number.isNaN(milliseconds)) throw fieldRefusal(field, 'Datetime has wrong format.');
  // Takes the fourth to sixth decimals from the text: ".500042" adds 42 to the 500000 from
  // Date.parse. Text with fewer than six decimals adds 0.
  return milliseconds * 1000 + Number(/\.\d{3}(\d{3})/.exec(text)?.[1] ?? 0);
}
