/*
 * Shows the best pictures of the league that the user's level belongs to, as one large button.
 * `RankingPreview` finds the league from two watched values, the leagues and the level, and
 * `Podium` loads that league's feed and draws its states. If the level changes to another league,
 * the preview follows with that league's feed.
 */
import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import { getLevelCheck, levelProvider } from '@/features/level/state/level_state';
import { type Post, previewUrlOf } from '@/features/post/domain/post';
import { useBuildContext } from '@/router';
import { RankingRoute } from '@/router/routes';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { isItemEmpty } from '@/shared/model/paged_async_value';
import { AsyncContent, FailedPart, LoadingPart } from '@/shared/presentation/layout/async_content';
import { RankIcon } from '@/shared/presentation/layout/rank_icon';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useProviderRef, useWatch } from '@/state/react';
import { type League, leagueOfLevel } from '../domain/league';
import { leaguesProvider, rankingProvider } from '../state/rankings';
import { LeagueLabel } from './league_label';
import styles from './ranking_preview.module.css';

/**
 * The most pictures shown; a shorter ranking just shows fewer.
 */
const places = 3;

/** The top of the user's league, which links to the whole ranking. */
export function RankingPreview() {
  const ref = useProviderRef();
  const level = useWatch(levelProvider);
  // Asks for the level once on mount. The preview doesn't wait for it: an answer that changes
  // `levelProvider` draws it again.
  useOnMount(() => void getLevelCheck(ref));
  return (
    <AsyncContent provider={leaguesProvider}>
      {(leagues) => {
        const league = leagueOfLevel(leagues, level);
        // The league is undefined only if the list is empty, and then nothing is drawn.
        return league && <Podium league={league} />;
      }}
    </AsyncContent>
  );
}

function Podium({ league }: { readonly league: League }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const { router } = useBuildContext();
  const feed = rankingProvider(league.id);
  const ranking = useWatch(feed);
  // The hooks must stay above these returns, as React needs the same hooks in every render.
  if (ranking.fetchStatus.kind === 'loading') return <LoadingPart />;
  if (ranking.fetchStatus.kind === 'error')
    return <FailedPart onReload={() => ref.invalidate(feed)} />;

  const open = () => {
    ref.read(amplitudeServiceProvider).logEvent('viewRankingPage');
    // Passing the league on makes the ranking page open at the tab that was previewed here.
    void router.push(RankingRoute({ defaultLeagueId: league.id }));
  };
  // Veiled pictures are skipped, as they couldn't be uncovered here.
  const best = ranking.items.filter((post) => post.sensitiveCode === 'normal').slice(0, places);
  // The whole card is one button, so its parts are spans: a button may hold only inline content
  // and no further controls.
  return (
    <button type="button" className={styles.card} onClick={open}>
      <span className={styles.head}>
        <LeagueLabel league={league} />
        <CaretRightIcon className={styles.caret} />
      </span>
      {isItemEmpty(ranking) && <span className={styles.none}>{l10n.noPostsYet}</span>}
      {best.map((post) => (
        <Place key={post.pictureId} post={post} />
      ))}
    </button>
  );
}

/**
 * The rank comes from the post and not from its position in the row. If the second picture is
 * veiled, the places shown are 1, 3 and 4.
 */
function Place({ post }: { readonly post: Post }) {
  return (
    <span className={styles.place}>
      <FitNetworkImage url={previewUrlOf(post)} size="100%" />
      <span className={styles.rank}>
        {post.rank !== undefined && <RankIcon rank={post.rank} />}
      </span>
    </span>
  );
}
