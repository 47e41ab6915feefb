/*
 * Lists the leagues with their level ranges and serves each league's ranking in pages. League ids
 * are positions in `firstLevelsOfLeagues` counted from 1, so reordering that list changes what an
 * id means.
 */
import { notFound } from '../answers';
import type { App } from '../http';
import { pageOf } from '../paging';
import { firstLevelsOfLeagues } from '../seed/leagues';
import { rankingOf } from '../world/leagues';
import { privacy } from '../world/privacy';
import { requireUser } from '../world/sessions';
import { describePost } from './post_description';

const PAGE_SIZE = 18;

/** The leagues and their rankings. */
export function register(app: App): void {
  app.get('/ranking/leagues/', (call) => {
    requireUser(call);
    const results = firstLevelsOfLeagues.map((first, index) => {
      const next = firstLevelsOfLeagues[index + 1];
      // A league ends one level below the next one's start: with first levels 1 and 10, league 1
      // spans 1 to 9. The last has no upper limit, shown as null.
      return { id: index + 1, min_level: first, max_level: next === undefined ? null : next - 1 };
    });
    return { results };
  });

  // A post that the viewer may not see keeps its rank, which leaves a gap.
  app.get('/ranking/leagues/:leagueId/', (call) => {
    const viewer = requireUser(call);
    const leagueId = Number(call.params.leagueId);
    // Also catches ids that aren't whole numbers, since `NaN` or 0.5 as an index finds nothing.
    if (firstLevelsOfLeagues[leagueId - 1] === undefined) throw notFound();
    const places = rankingOf(call.world, leagueId)
      .map((post, index) => ({ post, rank: index + 1 }))
      .filter(({ post }) => privacy(call.world).maySee(viewer.id, post.authorId));
    const page = pageOf(call, places, PAGE_SIZE);
    return { results: page.map(({ post, rank }) => ({ ...describePost(call, post), rank })) };
  });
}
