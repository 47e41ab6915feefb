/*
 * Lists the settings of a picture, collapsed at first, and offers to open the generation screen
 * with them. The rows come from `genSettings`, which also marks those that are details. The header
 * button runs the navigation as a busy action, and the button at the end switches between the
 * short and the full list.
 */
import { SlidersHorizontalIcon } from '@phosphor-icons/react/dist/csr/SlidersHorizontal';
import { useState } from 'react';
import {
  type GeneratedImage,
  isCharacterImage,
} from '@/features/gen_common/domain/generated_image';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppSeeMoreButton } from '@/shared/presentation/buttons/app_see_more_button';
import { useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { useProviderRef } from '@/state/react';
import { navigateToGenPageWithSameSetting } from '../navigate_to_gen_page_with_same_setting';
import { GenSettingTile } from './gen_setting_tile';
import styles from './gen_setting_tile_list.module.css';
import { genSettings } from './gen_settings';

/** The settings of a picture, with a button to make another one with them. */
export function GenSettingTileList({ picture }: { readonly picture: GeneratedImage }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const [isExpanded, setExpanded] = useState(false);
  // Wrapped so that `reopen.isBusy` can mark the button as busy. For a theme the promise lasts as
  // long as its loading.
  const reopen = useBusyAction(() => navigateToGenPageWithSameSetting(context, ref, picture));
  // Character images show no settings at all. The return has to stay below the hooks, which must
  // run in the same number on each render.
  if (isCharacterImage(picture)) return null;

  const settings = genSettings(context, ref, picture);
  // A `t2i` picture has six settings, four of them details, so the collapsed list shows two.
  // `isDetail` is only needed here and is taken out before the rest goes to the tile.
  const shown = settings.filter(({ isDetail }) => isExpanded || !isDetail);
  return (
    <section className={styles.list}>
      <header className={styles.head}>
        <span className={styles.badge}>
          <SlidersHorizontalIcon size={16} weight="bold" />
        </span>
        <h2 className={styles.title}>
          <ScaleDown>{l10n.promptSettings}</ScaleDown>
        </h2>
        <button
          type="button"
          className={styles.again}
          aria-busy={reopen.isBusy}
          onClick={reopen.run}
        >
          {l10n.createWithThisPromptSettings}
        </button>
      </header>
      <dl>
        {shown.map(({ isDetail, ...setting }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two questions of a theme can be alike
          <GenSettingTile key={index} {...setting} />
        ))}
      </dl>
      <AppSeeMoreButton
        isExpanded={isExpanded}
        onTap={() => setExpanded(!isExpanded)}
        iconPosition="right"
      />
    </section>
  );
}
