import { DAY } from '../clock';
import type { App, Call } from '../http';
import { likes } from '../world/likes';
import { isRecommended, postsFor } from '../world/post_audience';
import { type Post, PromptStatus } from '../world/posts';
import { requireUser } from '../world/sessions';
import { pageOfPosts } from './post_feeds';

const MOST_HASHTAGS = 6;
const TREND_PERIOD = 7 * DAY;

interface Hashtag {
  /** Spelled as in its most liked post. */
  readonly name: string;
  /** Most liked first. */
  readonly posts: Post[];
}

/** Search for pictures and hashtags. The search for people is in `people.ts`. */
export function register(app: App): void {
  app.get('/search/pictures/', (call) => {
    const words = wordsOf(call);
    const hits = mostLikedFirst(call).filter((post) => {
      const text = searchedTextOf(post);
      return words.length > 0 && words.every((word) => text.includes(word));
    });
    return { results: pageOfPosts(call, hits) };
  });

  app.get('/search/hashtags/', (call) => {
    const words = wordsOf(call).map((word) => word.replace(/^#/, ''));
    const isNamed = ({ name }: Hashtag) => Number(words.includes(folded(name)));
    const hits = hashtagsOf(call)
      .filter(({ name }) => words.some((word) => word !== '' && folded(name).includes(word)))
      .sort((a, b) => isNamed(b) - isNamed(a) || b.posts.length - a.posts.length);
    return describeHashtags(call, hits);
  });

  app.get('/search/hashtags/trend/', (call) => {
    const since = (call.world.clock.now() - TREND_PERIOD) * 1000;
    const recentUses = ({ posts }: Hashtag) => posts.filter((post) => post.postedAt > since).length;
    const trending = hashtagsOf(call).sort((a, b) => recentUses(b) - recentUses(a));
    return describeHashtags(call, trending);
  });
}

/** Ignores case and the full-width letters of Japanese keyboards. */
function folded(text: string): string {
  return text.normalize('NFKC').toLowerCase();
}

function wordsOf({ query }: Call): readonly string[] {
  return folded(query.get('q') ?? '').match(/\S+/g) ?? [];
}

/** A private prompt is not searched, because a match would reveal its words. */
function searchedTextOf({ caption, promptStatus, order }: Post): string {
  return folded(`${caption}\n${promptStatus === PromptStatus.everybody ? order.rawPrompt : ''}`);
}

function mostLikedFirst(call: Call): readonly Post[] {
  const { world } = call;
  return postsFor(world, requireUser(call)).toSorted(
    (a, b) => likes(world).count(b) - likes(world).count(a),
  );
}

/** Hashtags with at least one picture that can be shown for them. */
function hashtagsOf(call: Call): Hashtag[] {
  const hashtags = new Map<string, Hashtag>();
  for (const post of mostLikedFirst(call)) {
    for (const name of post.hashtags) {
      const hashtag = hashtags.get(name.toLowerCase()) ?? { name, posts: [] };
      if (hashtag.posts.at(-1) !== post) hashtag.posts.push(post);
      hashtags.set(name.toLowerCase(), hashtag);
    }
  }
  return [...hashtags.values()].filter(({ posts }) => posts.some(isRecommended));
}

/**
 * Posts often share hashtags, so each hashtag shows a picture that no earlier one uses, if
 * possible.
 */
function describeHashtags(call: Call, hashtags: readonly Hashtag[]) {
  const shown = new Set<Post>();
  const results = hashtags.slice(0, MOST_HASHTAGS).map(({ name, posts }) => {
    const fit = posts.filter(isRecommended);
    const cover = fit.find((post) => !shown.has(post)) ?? (fit[0] as Post);
    shown.add(cover);
    return { name, picture_count: posts.length, thumbnail: call.fileUrl(cover.files[1]) };
  });
  return { results };
}
