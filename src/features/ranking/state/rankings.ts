/*
 * Provides the leagues and, for each league id, a paged feed of its ranking. Paging itself is
 * inherited; `RankingNotifier` adds only which page to request and that new posts stay out.
 */
import {
  PagedPostsAsyncStateNotifier,
  type PostPage,
} from '@/features/post/state/paged_posts_state';
import { valueOrThrow } from '@/shared/domain/result';
import { plainPage } from '@/shared/model/paged_async_value';
import { asyncProvider, family, notifierProvider } from '@/state';
import { requestLeagues, requestRanking } from '../data/ranking_requests';

/**
 * `valueOrThrow` turns a failed result into a rejection, which is how the provider learns of the
 * error.
 */
export const leaguesProvider = asyncProvider((ref) => requestLeagues(ref).then(valueOrThrow), {
  name: 'leaguesProvider',
});

class RankingNotifier extends PagedPostsAsyncStateNotifier {
  constructor(private readonly leagueId: number) {
    super();
  }

  /** A new post has no rank yet. Defined so that deleted posts are removed. */
  protected override takesNewPost(): boolean {
    return false;
  }

  protected override async fetch(page: number): Promise<PostPage> {
    return plainPage(await requestRanking(this.ref, this.leagueId, page));
  }
}

/**
 * The id is passed to the notifier's constructor, so each one serves a single league.
 */
export const rankingProvider = family((leagueId: number) =>
  notifierProvider(() => new RankingNotifier(leagueId), { name: 'rankingProvider' }),
);
