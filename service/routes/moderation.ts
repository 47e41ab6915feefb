/*
 * Lets staff pick, hide and flag posts, and list the flagged ones. The routes that change a post
 * get it through moderated, which checks the caller first, and then set a flag on that object or
 * pass it on.
 */
import { forbidden, notFound, OK } from '../answers';
import type { Fields } from '../body';
import type { App, Call } from '../http';
import { type Post, posts } from '../world/posts';
import { requireUser } from '../world/sessions';
import { olderPosts } from './post_feeds';

/** What the staff can do with posts. */
export function register(app: App): void {
  app.post('/v4/timeline/add/adminchoice/', (call) => {
    posts(call.world).choose(moderated(call, call.form));
    return OK;
  });

  app.post('/admin/shadowban/', (call) => {
    moderated(call, call.json).isShadowBanned = true;
    return OK;
  });

  app.post('/admin/nsfw/', (call) => {
    moderated(call, call.json).isNsfw = true;
    return OK;
  });

  app.post('/nsfw/revive/', (call) => {
    moderated(call, call.json).isNsfw = false;
    return OK;
  });

  app.post('/nsfw/', (call) => {
    requireStaff(call);
    const removed = posts(call.world)
      .all()
      .filter((post) => post.isNsfw);
    const batch = olderPosts(call, removed);
    // Answers with numbered keys beside the count, which covers this batch and not all flagged
    // posts.
    return { count: batch.length, ...Object.fromEntries(batch.entries()) };
  });
}

function requireStaff(call: Call): void {
  if (!requireUser(call).isStaff) throw forbidden();
}

/**
 * The staff check comes before the lookup, so other callers get the same refusal whether or not
 * the post exists.
 */
function moderated(call: Call, fields: Fields): Post {
  requireStaff(call);
  const post = posts(call.world).get(fields.text('picture_id'));
  if (!post) throw notFound();
  return post;
}
