/*
 * Shows the user's saved themes on a page of their own, drawing on the same provider as the saved
 * tab of the theme browser.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { savedGenThemesProvider } from '../../state/theme_lists';
import { ThemeList } from './theme_list';
import styles from './theme_list.module.css';

export function ThemeSavedScreen() {
  const l10n = useL10n();
  return (
    <AppPage head={<AppBar title={l10n.chooseSavedTheme} />} className={styles.page} hasCards>
      <ThemeList list={savedGenThemesProvider} />
    </AppPage>
  );
}
