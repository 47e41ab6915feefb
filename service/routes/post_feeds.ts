/*
 * Serves the feeds, searches and personal lists of posts. The feeds draw on the posts that the
 * caller may see, narrowed and sorted per route, and end in describePosts. There are several ways
 * to page: a list of posts already seen, a time in the form, an encoded cursor, or a page number
 * read by pageOf. The time-based ones rely on the list being sorted newest first, so a new order
 * must not be fed to them.
 */
import { fieldRefusal } from '../answers';
import type { App, Call } from '../http';
import { pageOf } from '../paging';
import { follows } from '../world/follows';
import { likes } from '../world/likes';
import { isRecommended, namedPost, postsFor } from '../world/post_audience';
import { type Post, posts } from '../world/posts';
import { privacy } from '../world/privacy';
import { requireUser } from '../world/sessions';
import { namedUser } from '../world/users';
import { describePosts, readTime } from './post_description';

/** Fills complete rows in grids of two and of three columns. */
const PAGE_SIZE = 18;

/** The lists of posts. */
export function register(app: App): void {
  // Clients name only their last hundred posts, so the next batch starts after the last of these.
  app.get('/v4/timeline/commontimeline', (call) => {
    const excluded = call.query.get('excluded_post')?.split(',') ?? [];
    const timeline = commonTimeline(call);
    const isExcluded = (post: Post) => excluded.includes(post.pictureId);
    // Continues behind the last excluded post: with a, b, c, d and "b,c" excluded, d is next. If
    // none is found, findLastIndex gives -1 and the batch starts at the top.
    return batch(call, timeline.slice(timeline.findLastIndex(isExcluded) + 1));
  });

  app.get('/v4/timeline/examination/', (call) =>
    batch(
      call,
      commonTimeline(call).filter((post) => post.isStaffChoice),
    ),
  );

  app.post('/v3/timeline/followtimeline/', (call) => {
    const viewer = requireUser(call);
    const followed = recommended(call).filter((post) =>
      follows(call.world).has(viewer.id, post.authorId),
    );
    return { pictures: olderPosts(call, followed) };
  });

  app.get('/v3/picture/pictures/v2_newest/', (call) => {
    const cursor = call.query.get('cursor');
    // The cursor is the postedAt of the last post sent, written as a base64 number. Without one,
    // Infinity lets all posts through.
    const before = cursor === null ? Number.POSITIVE_INFINITY : Number(atob(cursor));
    const rest = recommended(call).filter((post) => post.postedAt < before);
    // A next page exists only if more than 18 posts are left. With 19, the cursor is taken from
    // the 18th, and the strict comparison above then finds just the 19th.
    const last = rest.length > PAGE_SIZE ? rest[PAGE_SIZE - 1] : undefined;
    const query = last && new URLSearchParams({ cursor: btoa(String(last.postedAt)) });
    return {
      next: query ? `${call.origin}${call.path}?${query}` : null,
      results: describePosts(call, rest.slice(0, PAGE_SIZE)),
    };
  });

  app.get('/v3/picture/pictures/user-post/', (call) => {
    const author = namedUser(call.world, call.query.get('username'));
    return { results: pageOfPosts(call, posts(call.world).of(author.id)) };
  });

  app.get('/v3/picture/pictures/favorite/', (call) => ({
    results: pageOfPosts(call, likes(call.world).of(requireUser(call).id)),
  }));

  app.get('/v3/picture/hashtags/posts/', (call) => {
    // Lowercased here and on each tag, so the search ignores case.
    const wanted = call.query.get('hashtag_name')?.toLowerCase();
    const tagged = inAskedOrder(call, (post) =>
      post.hashtags.some((tag) => tag.toLowerCase() === wanted),
    );
    // Both counts cover all tagged posts that the caller gets, while pictures holds one page of
    // them.
    return {
      results: {
        user_count: new Set(tagged.map((post) => post.authorId)).size,
        picture_count: tagged.length,
        pictures: pageOfPosts(call, tagged),
      },
    };
  });

  app.get('/v2/picture/themes/:themeId/posts/', (call) => ({
    results: pageOfPosts(
      call,
      inAskedOrder(call, (post) => post.order.themeId === call.params.themeId),
    ),
  }));

  app.get('/v2/picture/:pictureId/similar/', (call) => {
    const post = namedPost(call.world, requireUser(call), call.params.pictureId);
    const words = new Set(wordsOf(post));
    // Ranks by the number of words shared with the post. The sort is stable, so posts with equal
    // counts keep their feed order, and posts that share nothing come last instead of being
    // dropped.
    const similar = recommended(call)
      .filter((other) => other !== post)
      .map((other) => ({ other, shared: wordsOf(other).filter((word) => words.has(word)).length }))
      .sort((a, b) => b.shared - a.shared)
      .map(({ other }) => other);
    return { pictures: describePosts(call, similar.slice(0, PAGE_SIZE)) };
  });

  // Adds older copies of the existing posts to the feeds.
  app.post('/_control/posts', (call) => {
    const { world, json } = call;
    const all = posts(world).all();
    const originals = all.filter((post) => isRecommended(post) && post.outsideLikes > 0);
    // Taken over all posts and not just the originals, so the copies end up behind the whole
    // existing list.
    const oldest = Math.min(...all.map((post) => post.postedAt));
    const count = json.integer('add');
    for (let index = 0; index < count; index += 1) {
      // Goes round the originals as often as needed: with three of them, the fourth copy is made
      // from the first again.
      const original = originals[index % originals.length] as Post;
      // Each copy is one microsecond older than the one before. If the oldest post is at 1000, the
      // copies get 999, 998 and so on, so no two share a time and paging by time stays exact.
      const time = oldest - index - 1;
      const pictureId = `copy-${all.length + index}`;
      // The query gives each copy a URL of its own, and so its own entry in the client's cache.
      const files = [
        `${original.files[0]}?${pictureId}`,
        `${original.files[1]}?${pictureId}`,
      ] as const;
      // The spread copies only the top level, so a copy shares objects such as its order with the
      // original.
      posts(world).add({ ...original, pictureId, files, postedAt: time, featuredAt: time });
    }
    return { pictures: all.map(({ files }) => call.fileUrl(files[1])) };
  });
}

/** The page that the query asks for, out of the posts that the caller may see. */
export function pageOfPosts(call: Call, list: readonly Post[]) {
  const viewer = requireUser(call);
  // Filters by privacy before paging. The other way round, hidden posts would leave gaps in the
  // pages.
  const visible = list.filter((post) => privacy(call.world).maySee(viewer.id, post.authorId));
  return describePosts(call, pageOf(call, visible, PAGE_SIZE));
}

/** The posts that are older than the form's "oldest_time". The list is sorted newest first. */
export function olderPosts(call: Call, list: readonly Post[]) {
  const text = call.form.text('oldest_time');
  const before = text === '' ? Number.POSITIVE_INFINITY : readTime('oldest_time', text);
  // The comparison is strict, so a client that sends back the time of its last post does not get
  // that post again.
  return describePosts(call, list.filter((post) => post.postedAt < before).slice(0, PAGE_SIZE));
}

/**
 * The filter returns a new array, which lets commonTimeline sort it in place without disturbing
 * the source.
 */
function recommended(call: Call): Post[] {
  return postsFor(call.world, requireUser(call)).filter(isRecommended);
}

function commonTimeline(call: Call): readonly Post[] {
  // Sorts by featuredAt and not postedAt, so this order can differ from that of the time-based
  // feeds.
  return recommended(call).sort((a, b) => b.featuredAt - a.featuredAt);
}

function batch(call: Call, list: readonly Post[]) {
  const number = Number(call.query.get('number'));
  // Written as a negation so that NaN is refused too, along with a missing number, which counts as
  // 0.
  if (!(number > 0)) throw fieldRefusal('number', 'A valid integer is required.');
  return describePosts(call, list.slice(0, number));
}

function inAskedOrder(call: Call, belongs: (post: Post) => boolean): readonly Post[] {
  const { world, query } = call;
  const list = postsFor(world, requireUser(call)).filter(belongs);
  const order = query.get('order');
  // No sorting here: this order relies on postsFor already returning the newest posts first.
  if (order === '-time') return list;
  if (order !== '-favorite_count') throw fieldRefusal('order', `"${order}" is not a valid choice.`);
  return list.sort((a, b) => likes(world).count(b) - likes(world).count(a));
}

/**
 * Prompts are split at ", ", so a "word" can be a phrase: "red hat, sea" gives "red hat" and
 * "sea". Hashtags count alongside them.
 */
function wordsOf({ order, hashtags }: Post): readonly string[] {
  return [...order.prompt.split(', '), ...hashtags];
}
