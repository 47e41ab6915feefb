/*
 * Offers a single theme, the first of the trending list, with a button that opens its details and
 * another to try it. It reads the same provider as the trending tab.
 */
import { useBuildContext } from '@/router';
import { ThemeDetailRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { l10nText } from '@/shared/utils/bilingual_text';
import { useWatch } from '@/state/react';
import { trendGenThemesProvider } from '../../state/theme_lists';
import { TryButton } from '../try_button';
import styles from './trend_gen_theme_widget.module.css';

/** Suggests the most popular theme to somebody without pictures. */
export function TrendGenThemeWidget() {
  const l10n = useL10n();
  const context = useBuildContext();
  // Selects the first item alone, which is undefined as long as the list has none. The widget then
  // renders nothing, so its place stays empty while loading.
  const theme = useWatch(trendGenThemesProvider, ({ items }) => items[0]);
  if (theme === undefined) return null;
  const open = () => context.push(ThemeDetailRoute({ themeId: theme.themeId }));
  return (
    <section className={styles.suggestion}>
      <h2 className={styles.title}>{l10n.popularTheme}</h2>
      <button type="button" className={styles.theme} onClick={() => void open()}>
        <span className={styles.cover}>
          <FitNetworkImage url={theme.s3} size={67.5} />
        </span>
        {l10nText({ l10n }, theme.themeName)}
      </button>
      <TryButton theme={theme} place="generationHistory" />
    </section>
  );
}
