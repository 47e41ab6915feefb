/*
 * Shows the rankings as tabs, one for each league. `RankingPage` draws the frame and waits for the
 * leagues, `LeagueTabs` picks the first tab from the route's argument, and `LeagueRanking`
 * connects one league's feed to a grid that can be refreshed. The league's id is what links a tab
 * to its feed.
 */
import { QuestionIcon } from '@phosphor-icons/react/dist/csr/Question';
import { PostGrid } from '@/features/post/presentation/lists/post_grid';
import { useBuildContext } from '@/router';
import { LeagueHelpRoute, type RankingRouteArgs } from '@/router/routes';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { AppRefreshIndicator } from '@/shared/presentation/lists/app_refresh_indicator';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { GalleryTab } from '@/shared/presentation/navigation/gallery_tab';
import { useProviderRef } from '@/state/react';
import type { League } from '../domain/league';
import { leaguesProvider, rankingProvider } from '../state/rankings';
import { LeagueLabel } from './league_label';
import { leagueName } from './league_texts';
import styles from './ranking_page.module.css';

/** The most liked pictures of each league. */
export function RankingPage({ defaultLeagueId }: RankingRouteArgs) {
  const l10n = useL10n();
  const names = useControlNames();
  const { router } = useBuildContext();
  // Stands in the app bar, outside the `AsyncContent`, so the help can be opened while the leagues
  // are loading or have failed.
  const help = (
    <AppIconButton
      icon={<QuestionIcon />}
      label={names.help}
      onPressed={() => void router.push(LeagueHelpRoute)}
    />
  );
  return (
    <div className={styles.screen}>
      <AppBar title={l10n.ranking} actions={help} />
      <main className={styles.main}>
        <AsyncContent provider={leaguesProvider}>
          {(leagues) => <LeagueTabs leagues={leagues} defaultLeagueId={defaultLeagueId} />}
        </AsyncContent>
      </main>
    </div>
  );
}

/**
 * A component of its own because the starting tab depends on the loaded leagues: the hook below
 * must first run when they are there.
 */
function LeagueTabs(props: RankingRouteArgs & { readonly leagues: readonly League[] }) {
  const { leagues, defaultLeagueId } = props;
  const l10n = useL10n();
  const asked = leagues.findIndex(({ id }) => id === defaultLeagueId);
  // `findIndex` gives -1 for an id that matches no league, which becomes the first tab. With
  // leagues 1, 2 and 3, asking for 2 opens index 1 and asking for 12 opens index 0.
  const tabs = useAppTabs(Math.max(0, asked));
  // Bar and pages are matched by position, so both must go through the same array in the same
  // order. Filtering or sorting just one of them would put a ranking under another league's name.
  return (
    <>
      <AppTabBar tabs={tabs} label={l10n.league} isScrollable hasChips>
        {leagues.map((league) => (
          <GalleryTab key={league.id} label={leagueName(l10n, league)} />
        ))}
      </AppTabBar>
      <AppTabPages tabs={tabs}>
        {leagues.map((league) => (
          <LeagueRanking key={league.id} league={league} />
        ))}
      </AppTabPages>
    </>
  );
}

function LeagueRanking({ league }: { readonly league: League }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  // The grid and the refresh below use the same feed, so pulling down reloads the league on this
  // page and leaves the others alone.
  const feed = rankingProvider(league.id);
  return (
    <AppRefreshIndicator onRefresh={() => ref.notifier(feed).refresh()}>
      <ScrollArea>
        <div className={styles.head}>
          <LeagueLabel league={league} />
          <p className={styles.explanation}>{l10n.rankingExplanation}</p>
        </div>
        <PostGrid feed={feed} place="ranking" />
      </ScrollArea>
    </AppRefreshIndicator>
  );
}
