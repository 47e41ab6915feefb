/*
 * Puts the theme search and three tabbed lists together: trending, new and saved themes. Each list
 * is a ThemeList bound to its own provider, so this component holds no themes itself. The tab
 * state comes from the caller, which can then tell which list is in view.
 */
import { BookmarkSimpleIcon } from '@phosphor-icons/react/dist/csr/BookmarkSimple';
import { SparkleIcon } from '@phosphor-icons/react/dist/csr/Sparkle';
import { TrendUpIcon } from '@phosphor-icons/react/dist/csr/TrendUp';
import type { Ref } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { WithIconTab } from '@/shared/presentation/with_icon_tab';
import {
  latestGenThemesProvider,
  savedGenThemesProvider,
  trendGenThemesProvider,
} from '../../state/theme_lists';
import { ThemeSearchForm } from '../search/theme_search_form';
import styles from './theme_browser.module.css';
import { ThemeList } from './theme_list';

interface Props {
  /**
   * Owned by the caller: ThemeListPage reads its index to refresh the list that is open.
   */
  readonly tabs: AppTabs;
  /** Whether the search field has a cancel button. */
  readonly canCancelSearch?: boolean;
  /** The lists, for a tutorial to highlight. */
  readonly ref?: Ref<HTMLDivElement>;
}

/** A search field above the three lists of themes, whose tabs stay visible. */
export function ThemeBrowser({ tabs, canCancelSearch = false, ref }: Props) {
  const l10n = useL10n();
  // Given only to the saved list, where being empty is an ordinary state that the user can change
  // by saving a theme.
  const noneSaved = <EmptyNotice icon={<BookmarkSimpleIcon />} text={l10n.saveFavoriteTheme} />;
  // Tabs and lists are matched by position: trending is 0, new arrivals 1 and saved 2. Moving a
  // tab means moving its list as well, and the index given to refreshBrowsedThemes has to keep its
  // meaning.
  return (
    <>
      <div className={styles.head}>
        <h2 className={styles.title}>{l10n.theme}</h2>
        <ThemeSearchForm canCancel={canCancelSearch} />
      </div>
      <AppTabBar tabs={tabs} label={l10n.theme}>
        <WithIconTab icon={<TrendUpIcon />} text={l10n.trending} />
        <WithIconTab icon={<SparkleIcon />} text={l10n.newArrivals} />
        <WithIconTab icon={<BookmarkSimpleIcon />} text={l10n.saved} />
      </AppTabBar>
      <div ref={ref} className={styles.lists}>
        <AppTabPages tabs={tabs}>
          <ThemeList list={trendGenThemesProvider} />
          <ThemeList list={latestGenThemesProvider} />
          <ThemeList list={savedGenThemesProvider} empty={noneSaved} />
        </AppTabPages>
      </div>
    </>
  );
}
