/*
 * Serves the rankings of a contest by entry and by user, and the details of a single emblem. The
 * standings come ready-made from the world; the routes filter, page and rename them. The holder of
 * a standing is a post in the entry ranking but a user id in the user ranking, so the two can't be
 * handled alike. Emblem details search the results of a post or a person for the one whose
 * computed emblem id matches the path.
 */
import { fieldRefusal, notFound } from '../answers';
import type { App, Call } from '../http';
import { pageOf } from '../paging';
import { type Contest, contests } from '../world/contests';
import { entries } from '../world/entries';
import { namedPost } from '../world/post_audience';
import type { Post } from '../world/posts';
import { privacy } from '../world/privacy';
import { requireUser } from '../world/sessions';
import {
  postStandings,
  resultsOfPost,
  resultsOfUser,
  type Standing,
  userStandings,
} from '../world/standings';
import { namedUser, type User, users } from '../world/users';
import { describeEmblem } from './contest_description';
import { describePost } from './post_description';

const ENTRIES_PER_PAGE = 12;
const USERS_PER_PAGE = 100;

/** The rankings of a contest, and the emblems after its end. */
export function register(app: App): void {
  app.get('/contest/entries/entry_point/', (call) => {
    const viewer = requireUser(call);
    // Ranks are given before hidden authors are filtered out, so a viewer may see places 1, 2 and
    // 4. The count covers just the entries left for this viewer.
    const visible = sortedEntries(call, find(call, call.query.get('contest'))).filter(
      ({ holder }) => privacy(call.world).maySee(viewer.id, holder.authorId),
    );
    return {
      count: visible.length,
      results: pageOf(call, visible, ENTRIES_PER_PAGE).map(({ holder, point, rank }) => ({
        ...describePost(call, holder),
        point,
        order: rank,
      })),
    };
  });

  app.get('/contest/contests/:contestId/user_ranking/', (call) => {
    requireUser(call);
    const all = userStandings(call.world, find(call, call.params.contestId));
    const results = pageOf(call, all, USERS_PER_PAGE).map(({ holder, point, rank }) => {
      const { username, name, icons } = users(call.world).get(holder)!;
      const addresses = icons.map((icon) => call.fileUrl(icon));
      return { username, name, icon_s3: addresses, vote_count: point, order: rank };
    });
    // The count is that of the whole ranking, not of the page.
    return { count: all.length, results };
  });

  app.get('/contest/contests/:contestId/my_ranking/', (call) => {
    const { id } = requireUser(call);
    const all = userStandings(call.world, find(call, call.params.contestId));
    // Searches the full ranking, since the user's place may be far beyond the first page.
    const own = all.find(({ holder }) => holder === id);
    // A user without a standing gets 0 points and a null rank instead of an error.
    return { vote_count: own?.point ?? 0, rank: own?.rank ?? null };
  });

  app.get('/level/emblems/:emblemId/emblem_detail/', (call) => {
    const [owner, results] = namedResults(call);
    // Emblem ids aren't stored, so each result's id is computed again and compared. A path that
    // isn't a number becomes NaN, which equals nothing, and ends as not found.
    const result = results.find(
      (result) => describeEmblem(call, result).emblem_id === Number(call.params.emblemId),
    );
    if (!result) throw notFound();
    const { contest, point, rank } = result;
    return {
      ...describeEmblem(call, result),
      start_date: new Date(contest.period.start).toISOString(),
      end_date: new Date(contest.period.end).toISOString(),
      username: owner.username,
      point,
      rank,
    };
  });
}

function find({ world }: Call, contestId: string | null | undefined): Contest {
  const contest = contests(world).get(contestId ?? '');
  if (!contest) throw notFound();
  return contest;
}

/** An entry always shows all its points. Its rank is its place in the requested order. */
function sortedEntries({ world, query }: Call, contest: Contest): readonly Standing<Post>[] {
  const all = entries(world);
  const standings = postStandings(world, contest);
  // Sorts a copy, highest value first. The sort is stable, so equal values keep their order in the
  // standings but still get different ranks: 5, 5 and 3 become places 1, 2 and 3.
  const by = (value: (post: Post) => number) =>
    [...standings]
      .sort((a, b) => value(b.holder) - value(a.holder))
      .map((standing, index) => ({ ...standing, rank: index + 1 }));
  const order = query.get('sort-order');
  // This order keeps the ranks that the standings already have.
  if (order === 'total') return standings;
  if (order === '6h') return by((post) => all.recentPoints(all.of(post)!));
  if (order === 'newest') return by((post) => all.of(post)!.enteredAt);
  throw fieldRefusal('sort-order', `"${order}" is not a valid choice.`);
}

/** The query names a picture or a person. */
function namedResults(call: Call): [owner: User, results: readonly Standing<unknown>[]] {
  const { world, query } = call;
  const viewer = requireUser(call);
  // The picture wins if the query has both. Its author then counts as the owner, but the results
  // are those of this one post.
  if (query.has('picture_id')) {
    const post = namedPost(world, viewer, query.get('picture_id'));
    return [users(world).get(post.authorId)!, resultsOfPost(world, post)];
  }
  const user = namedUser(world, query.get('username'));
  return [user, resultsOfUser(world, user.id)];
}
