import { useRef } from 'react';
import { useBuildContext } from '@/router';
import { ThemeDetailRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppShimmer } from '@/shared/presentation/layout/app_shimmer';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { l10nText } from '@/shared/utils/bilingual_text';
import { useProviderRef } from '@/state/react';
import type { GenTheme } from '../../domain/gen_theme';
import { toThemeGeneratePage } from '../open_theme';
import { ThemeCategoryWidget } from '../theme_category_widget';
import { ThemeSaveButton } from '../theme_save_button';
import { TryButton } from '../try_button';
import { useCardTutorial } from '../tutorial/use_card_tutorial';
import styles from './theme_item.module.css';

interface Props {
  readonly theme: GenTheme;
  /** Its index in the list. */
  readonly index: number;
}

export function ThemeItem({ theme, index }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const card = useRef<HTMLElement>(null);
  // The hook is called for each card, since hooks may not be called conditionally. The flag is
  // true for index 0 alone, so a list has at most one card that can take part.
  useCardTutorial(card, theme, index === 0);

  const name = l10nText({ l10n }, theme.themeName);
  // The configuration is read at the tap and not while rendering. The generate page is given the
  // heading from this theme, whereas the detail page gets nothing but the id.
  const open = () => {
    if (!ref.read(abTestConfigProvider).openSensitiveFeature) toThemeGeneratePage(context, theme);
    else void context.push(ThemeDetailRoute({ themeId: theme.themeId }));
  };
  // The button that opens the theme encloses the name only, beside the try and save buttons and
  // not around them, because HTML does not allow a button inside another.
  return (
    <article ref={card} className={styles.card} aria-label={name}>
      <span className={styles.cover}>
        <FitNetworkImage url={theme.s3} size={s(68)} />
      </span>
      <div className={styles.texts}>
        <button type="button" className={styles.open} onClick={open}>
          <span className={styles.name}>{name}</span>
        </button>
        <ThemeCategoryWidget category={theme.category} />
      </div>
      <div className={styles.buttons}>
        <TryButton theme={theme} place="generate" />
        <ThemeSaveButton theme={theme} />
      </div>
    </article>
  );
}

/**
 * Uses the same card classes as ThemeItem and the same cover size of s(68), so the layout hardly
 * shifts when the themes arrive. A change to the card's layout should be repeated here.
 */
export function ShimmerThemeItem() {
  return (
    <div className={styles.card}>
      <AppShimmer shape="rect" width={s(68)} height={s(68)} />
      <div className={styles.texts}>
        <AppShimmer shape="rect" width="80%" height={s(16)} />
        <AppShimmer shape="rect" width={s(40)} height={s(16)} />
      </div>
      <div className={styles.buttons}>
        <AppShimmer shape="rect" width={s(64)} height={s(38)} />
        <AppShimmer shape="circle" width={s(38)} height={s(38)} />
      </div>
    </div>
  );
}
