/*
 * Finds the people mentioned in a text and suggests people to mention while someone is typing.
 */
import type { App } from '../http';
import { mentionsIn } from '../world/mentions';
import { postsFor } from '../world/post_audience';
import { privacy } from '../world/privacy';
import { requireUser } from '../world/sessions';
import { users } from '../world/users';
import { describeIcons } from './comments';

const MOST_SUGGESTIONS = 10;

export function register(app: App): void {
  // The request names no post. The author is found by the text.
  app.post('/picture/mention/', (call) => {
    const reader = requireUser(call);
    const text = call.json.text('text');
    // The caption must match exactly, among the posts that this reader gets. If none matches, the
    // reader counts as the author.
    const post = postsFor(call.world, reader).find(({ caption }) => caption === text);
    return { mentions: mentionsIn(call.world, post?.authorId ?? reader.id, text) };
  });

  app.get('/user-mention-recommendations/', (call) => {
    const { world, query } = call;
    const writer = requireUser(call);
    const word = (query.get('text') ?? '').toLowerCase();
    // A missing, zero or unreadable page_size becomes Infinity, which leaves the cap in charge:
    // none gives 10, 5 gives 5, and 50 gives 10.
    const count = Math.min(Number(query.get('page_size')) || Infinity, MOST_SUGGESTIONS);
    // An empty word has to be excluded by hand, because every username starts with the empty
    // string.
    const results = users(world)
      .all()
      .filter(
        (user) =>
          word !== '' &&
          user.isConfirmed &&
          user.username.toLowerCase().startsWith(word) &&
          privacy(world).allows(user.id, 'mentions', writer.id),
      )
      .slice(0, count)
      .map((user) => ({
        username: user.username,
        name: user.name,
        icon_s3: describeIcons(call, user),
      }));
    return { results };
  });
}
