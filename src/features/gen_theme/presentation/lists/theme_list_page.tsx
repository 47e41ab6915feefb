/*
 * Wraps the theme browser in a page with a title bar and refreshing. The page creates the tab
 * state and shares it with the browser, so a refresh concerns the tab that is open at that moment.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { useProviderRef } from '@/state/react';
import { refreshBrowsedThemes } from '../../state/theme_lists';
import { ThemeBrowser } from './theme_browser';
import styles from './theme_list.module.css';

/** The theme lists of the Create tab as a page, for links from elsewhere. */
export function ThemeListPage() {
  const l10n = useL10n();
  const ref = useProviderRef();
  const tabs = useAppTabs();
  return (
    <AppPage
      head={<AppBar title={l10n.fromTheme2} />}
      className={styles.page}
      onRefresh={() => refreshBrowsedThemes(ref, tabs.index)}
    >
      <ThemeBrowser tabs={tabs} />
    </AppPage>
  );
}
