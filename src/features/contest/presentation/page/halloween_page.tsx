/*
 * Builds the page of a contest: a head with the way to the rules and the person's own points, and
 * below it the tabs with the rankings. One array of lists drives both the tab bar and the pages,
 * so a tab and its content share an index. The contest arrives whole through the route, and its id
 * selects the data of the widgets.
 */
import { BookOpenTextIcon } from '@phosphor-icons/react/dist/csr/BookOpenText';
import { useRef, useState } from 'react';
import { useBuildContext } from '@/router';
import { HalloweenHelpRoute, type HalloweenRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppOutlinedText } from '@/shared/presentation/layout/app_outlined_text';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { scrollToTop } from '@/shared/presentation/lists/scroll_to_top';
import { GalleryTab } from '@/shared/presentation/navigation/gallery_tab';
import { s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import { isContestEntryPeriod } from '../../domain/contest_data';
import { contestUserRankingProvider } from '../../state/contest_user_ranking';
import { halloweenColorGradient } from '../halloween_color_gradient';
import { ContestMyPointWidget } from './contest_my_point_widget';
import { ContestRankingTimeline } from './contest_ranking_timeline';
import { ContestUserRanking } from './contest_user_ranking';
import styles from './halloween_page.module.css';

/**
 * Used in both variants: as the last of three lists during the entry period, and as the only list
 * of entries outside it. `as const` keeps the label a literal type, so that it can index `l10n`.
 */
const total = { label: 'totalRankTab', place: 'contestTotalRanking' } as const;
/**
 * The order here is the order of the tabs. The people's tab follows the lists, so its index is 3
 * with these and 1 with `total` alone.
 */
const listsOfEntryPeriod = [
  { label: 'past6HoursTab', place: 'contest24hRanking' },
  { label: 'newArrivals', place: 'contestNewest' },
  total,
] as const;

/** A contest: the person's own points, and the rankings of its entries and of its people. */
export function HalloweenPage({ contestData }: HalloweenRouteArgs) {
  const context = useBuildContext();
  const l10n = useL10n();
  const tabs = useAppTabs();
  // One ref for all the pages, held by the current one. It is read when a selected tab is tapped
  // again, not while rendering.
  const scroller = useRef<HTMLElement>(null);
  // Kept in state, so that the tabs don't change if the entry period ends while the page is open.
  const [lists] = useState(isContestEntryPeriod(contestData) ? listsOfEntryPeriod : [total]);
  const contestId = contestData.id;
  // Starts loading before its tab is first shown.
  useWatch(contestUserRankingProvider(contestId), () => undefined);

  // Gives the ref to the current page only. If all pages had it, it could point to the scrolling
  // element of a hidden one, and a tap on the tab would scroll that. With three lists and tab 1
  // selected, `scrollerOf(1)` returns the ref, while `scrollerOf(0)` and `scrollerOf(3)`, for the
  // people, return undefined.
  const scrollerOf = (index: number) => (index === tabs.index ? scroller : undefined);
  // Tabs and pages are matched by position: both go through `lists` in the same order and end with
  // the people. A tab added to one side needs a page at the same place on the other, and
  // `scrollerOf(lists.length)` is right only while the people's page comes directly after the
  // lists.
  return (
    <div className={styles.page}>
      <AppBar title={l10n.halloweenPageAppBar} />
      <main className={styles.main} style={{ background: halloweenColorGradient('left') }}>
        <div className={styles.head}>
          <AppOutlinedText text={l10n.halloweenPageTitle} textAlign="start" />
          <AppOutlinedButton
            text={l10n.seeRules}
            icon={<BookOpenTextIcon weight="bold" size={16} />}
            isIconLeading
            height={s(32)}
            fontSize={s(12)}
            backgroundColor="var(--surface-primary)"
            onPressed={() => void context.router.push(HalloweenHelpRoute({ contestData }))}
          />
          <ContestMyPointWidget contestId={contestId} />
        </div>
        <AppTabBar
          tabs={tabs}
          label={l10n.ranking}
          className={styles.tabs}
          hasChips
          isScrollable
          onReselect={() => scrollToTop(scroller.current)}
        >
          {lists.map(({ label }) => (
            <GalleryTab key={label} label={l10n[label]} />
          ))}
          <GalleryTab label={l10n.user} />
        </AppTabBar>
        <AppTabPages tabs={tabs}>
          {lists.map(({ place }, index) => (
            <ContestRankingTimeline key={place} {...{ contestId, place }} ref={scrollerOf(index)} />
          ))}
          <ContestUserRanking contestId={contestId} ref={scrollerOf(lists.length)} />
        </AppTabPages>
      </main>
    </div>
  );
}
