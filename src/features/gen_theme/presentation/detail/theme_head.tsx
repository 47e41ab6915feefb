/*
 * Shows a theme's cover, name, author and counts, followed by the buttons to try, save and share
 * it. All the displayed data comes from the `theme` prop, and nothing is fetched or stored here.
 * The actions are handed on: the author opens a user page, sharing opens the bottom sheet, and the
 * other two buttons receive the whole theme.
 */
import { BookmarkSimpleIcon } from '@phosphor-icons/react/dist/csr/BookmarkSimple';
import { ExportIcon } from '@phosphor-icons/react/dist/csr/Export';
import type { Ref } from 'react';
import { useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { l10nText } from '@/shared/utils/bilingual_text';
import { formatNumber } from '@/shared/utils/numbers';
import { useProviderRef } from '@/state/react';
import type { GenTheme } from '../../domain/gen_theme';
import button from '../round_button.module.css';
import { ThemeCategoryWidget } from '../theme_category_widget';
import { ThemeSaveButton } from '../theme_save_button';
import { TryButton } from '../try_button';
import { showThemeBottomSheet } from './show_theme_bottom_sheet';
import styles from './theme_head.module.css';

interface Props {
  readonly theme: GenTheme;
  /** Highlighted by the tutorial. */
  readonly tryButton: Ref<HTMLDivElement>;
}

export function ThemeHead({ theme, tryButton }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  // The two fields are checked separately, and an empty string means that the value is absent.
  // Without a name the author button isn't rendered; with a name but no username it is shown
  // disabled, since there is no user page to open.
  const { authorName, authorUsername: username } = theme;
  // `void` discards the result of `push`, because nothing here waits for the opened page to close.
  const openAuthor = () => void context.push(UserRouteRoute({ username }));
  return (
    <div className={styles.head}>
      <span className={styles.cover}>
        <FitNetworkImage url={theme.s3} size={s(68)} />
      </span>
      <div className={styles.texts}>
        <h1 className={styles.name}>{l10nText({ l10n }, theme.themeName)}</h1>
        {authorName !== '' && (
          <button
            type="button"
            className={styles.author}
            disabled={username === ''}
            onClick={openAuthor}
          >
            {authorName}
          </button>
        )}
        <p className={styles.counts}>
          <ThemeCategoryWidget category={theme.category} />
          <span className={styles.count}>
            <b>{formatNumber(theme.postCount)}</b> Posts
          </span>
          <span className={styles.count}>
            <b>{formatNumber(theme.saveCount)}</b>
            <BookmarkSimpleIcon weight="bold" role="img" aria-label={l10n.saved} />
          </span>
        </p>
        <div className={styles.actions}>
          <div ref={tryButton}>
            <TryButton theme={theme} place="themeDetail" />
          </div>
          <ThemeSaveButton theme={theme} solid />
          <button
            type="button"
            className={button.solid}
            aria-label={l10n.share}
            onClick={() => showThemeBottomSheet(context, ref, theme.themeId)}
          >
            <ExportIcon weight="bold" />
          </button>
        </div>
      </div>
    </div>
  );
}
