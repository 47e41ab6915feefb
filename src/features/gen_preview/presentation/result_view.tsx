/*
 * Lays out the result page: the bar with leaving and posting, the picture, its actions, its
 * settings and the history. The parent owns the picture. Choosing one in the history goes up
 * through `onChoose` and comes back as a new `picture` prop, while this view stays mounted and
 * scrolls to the top.
 */
import { useEffect, useRef } from 'react';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { historyTutorialManagerProvider } from '@/features/gen_common/history/state/history_tutorial';
import { UpscaleBox } from '@/features/gen_common/upscale/presentation/upscale_box';
import type { RouteName } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useProviderRef } from '@/state/react';
import { EditButton } from './edit_button';
import { HistoryGrid } from './history_grid';
import { LeaveButton } from './leave_button';
import { NextButton } from './next_button';
import { RemakeButton } from './remake_button';
import { ResultPicture } from './result_picture';
import styles from './result_view.module.css';
import { GenSettingTileList } from './settings_list/gen_setting_tile_list';

interface Props {
  readonly picture: GeneratedImage;
  readonly isHistory: boolean;
  /** The generation screen from which this one was opened. */
  readonly sourceRouteName: RouteName | undefined;
  readonly onChoose: (picture: GeneratedImage) => void;
}

/** The finished picture with all actions for it. */
export function ResultView({ picture, isHistory, sourceRouteName, onChoose }: Props) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const page = useRef<HTMLDivElement>(null);
  // Depends on `isHistory` but not on the picture, so choosing another one doesn't repeat it. For
  // a new picture the diamond state is invalidated, so that it isn't served from before the
  // generation.
  useEffect(() => {
    ref.notifier(historyTutorialManagerProvider).endTutorial();
    if (!isHistory) ref.invalidate(asyncDiamondProvider);
  }, [ref, isHistory]);

  const choose = (chosen: GeneratedImage) => {
    onChoose(chosen);
    // The grid is the last thing on the page, so without this the user would remain below the
    // picture just chosen.
    page.current?.scrollTo({ top: 0, behavior: 'smooth' });
  };
  // The keys with the picture id remount those parts when another picture is chosen, so the
  // settings list, for example, starts collapsed again. Their prefixes keep the keys of the
  // siblings distinct. `HistoryGrid` has no such key and stays expanded.
  return (
    <AppPage
      ref={page}
      className={styles.page}
      head={
        <AppBar
          className={styles.bar}
          title={
            picture.compressedImageUrl === '' ? undefined : (
              <span aria-live="polite">{l10n.perfect}</span>
            )
          }
          leading={<LeaveButton isHistory={isHistory} />}
          actions={<NextButton picture={picture} />}
        />
      }
    >
      <ResultPicture key={picture.pictureId} picture={picture} />
      <div className={styles.buttons}>
        {!isHistory && sourceRouteName !== undefined && (
          <RemakeButton sourceRouteName={sourceRouteName} />
        )}
        <EditButton picture={picture} />
      </div>
      <UpscaleBox key={`upscale ${picture.pictureId}`} picture={picture} />
      <GenSettingTileList key={`settings ${picture.pictureId}`} picture={picture} />
      <HistoryGrid shownId={picture.pictureId} onChoose={choose} />
    </AppPage>
  );
}
