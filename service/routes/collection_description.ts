import { forbidden, notFound } from '../answers';
import type { Call } from '../http';
import { type Collection, collections, MEMBERS, type Role, roleIn } from '../world/collections';
import { isRecommended } from '../world/post_audience';
import { type Post, posts } from '../world/posts';
import { privacy } from '../world/privacy';
import { requireUser } from '../world/sessions';
import { users } from '../world/users';

const PICTURES_OF_A_STACK = 3;

/** The collection that a request names. With `roles`, refuses people with any other role. */
export function namedCollection(
  call: Call,
  id: string | null | undefined,
  roles?: readonly Role[],
): Collection {
  const user = requireUser(call);
  const collection = collections(call.world).get(id ?? '');
  if (!collection) throw notFound();
  if (roles && !roles.includes(roleIn(collection, user.id))) throw forbidden();
  return collection;
}

/** The posts that the caller may see, the last added first. */
export function postsIn(call: Call, collection: Collection): readonly Post[] {
  const viewer = requireUser(call);
  return collection.pictureIds
    .flatMap((id) => posts(call.world).get(id) ?? [])
    .filter((post) => privacy(call.world).maySee(viewer.id, post.authorId));
}

/** A thumbnail can't be veiled, so posts that moderation has marked are left out. */
export function latestPostsIn(call: Call, collection: Collection): readonly Post[] {
  return postsIn(call, collection).filter(isRecommended).slice(0, PICTURES_OF_A_STACK);
}

/** Everybody who was invited and not removed, including those who declined. */
export function describeCollectors(call: Call, collection: Collection) {
  return [...collection.collectors].flatMap(([userId, { role }]) => {
    const user = users(call.world).get(userId);
    if (!user) return [];
    const icon = user.icons.map((path) => call.fileUrl(path));
    return { username: user.username, name: user.name, icon, status: role };
  });
}

export function describeMembers(call: Call, collection: Collection) {
  return describeCollectors(call, collection).filter(({ status }) => MEMBERS.includes(status));
}

export function describeCollection(call: Call, collection: Collection) {
  return {
    id: collection.id,
    name: collection.name,
    caption: collection.caption,
    status: roleIn(collection, requireUser(call).id),
    picture_count: postsIn(call, collection).length,
    collector_count: describeMembers(call, collection).length,
  };
}

/** A collection, as lists contain it. */
export function describeCollectionRow(call: Call, collection: Collection) {
  return {
    ...describeCollection(call, collection),
    pictures: latestPostsIn(call, collection).map(({ files }) => ({
      picture: { s3: files.map((file) => call.fileUrl(file)) },
    })),
  };
}
