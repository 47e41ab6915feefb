import { notFound } from '../answers';
import { follows } from './follows';
import { type Post, PromptStatus, posts } from './posts';
import { privacy } from './privacy';
import type { User } from './users';
import type { World } from './world';

/** Feeds leave out posts that moderation has marked. Only a search finds them. */
export function isRecommended(post: Post): boolean {
  return !post.isNsfw && !post.isShadowBanned;
}

/** Newest first. */
export function postsFor(world: World, viewer: User): readonly Post[] {
  return posts(world)
    .all()
    .filter((post) => privacy(world).maySee(viewer.id, post.authorId));
}

/** The post that a request names. Posts that are hidden from the viewer don't exist for them. */
export function namedPost(world: World, viewer: User, pictureId: string | null | undefined): Post {
  const post = posts(world).get(pictureId ?? '');
  if (post && privacy(world).maySee(viewer.id, post.authorId)) return post;
  throw notFound();
}

/** A prompt for followers is sent to everybody: it is up to clients to hide it. */
export function promptFor(world: World, viewer: User, post: Post): string {
  const isWithheld =
    post.promptStatus === PromptStatus.private ||
    (post.promptStatus === PromptStatus.followees && !follows(world).has(post.authorId, viewer.id));
  return isWithheld && post.authorId !== viewer.id ? '' : post.order.rawPrompt;
}
