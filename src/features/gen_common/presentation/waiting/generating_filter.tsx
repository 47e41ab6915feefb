/*
 * Shows the wait in one of two sizes: the bare animation inside the floating window, or a full
 * panel with tips and two ways to leave. During the tutorial step that points at the buttons, both
 * of them also move the tutorial on and lead to the history.
 */
import { PictureInPictureIcon } from '@phosphor-icons/react/dist/csr/PictureInPicture';
import { useRef } from 'react';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { HintBox } from '@/shared/presentation/hint_box';
import {
  currentPIPViewKey,
  isFloatingPIPViewProvider,
  useIsInPIPView,
} from '@/shared/presentation/pip/pip_state';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { generateHistoriesProvider } from '../../history/state/generate_histories';
import { historyTutorialManagerProvider } from '../../history/state/history_tutorial';
import { tipsProvider } from '../../state/tips';
import { navigateAfterPost } from '../navigate_after_post';
import { GenerateAnimation } from './generate_animation';
import styles from './generating_filter.module.css';
import { usePointAtLeaving } from './use_point_at_leaving';
import { ViewLaterButton } from './view_later_button';

/**
 * The tab that goToHistory asks navigateAfterPost for.
 */
const historyTab = 1;

interface Props {
  /** Moves the wait into the floating window. */
  readonly onMinimize: () => void;
}

/** The full-screen view while a picture is made or upscaled, with two buttons to leave it. */
export function GeneratingFilter({ onMinimize }: Props) {
  const isFloating = useWatch(isFloatingPIPViewProvider);
  const hasWindow = useWatch(currentPIPViewKey) !== undefined;
  // The hook has to come first, because after && it would be skipped in some renders. Both
  // conditions are needed: a view inside the window that isn't floating gets the full panel.
  if (useIsInPIPView() && isFloating) {
    return (
      <div className={styles.small}>
        <GenerateAnimation />
      </div>
    );
  }
  // If the window floats at this point, this view is not the one inside it, so it lies beside the
  // window.
  return <WaitingPanel onMinimize={onMinimize} isBesideWindow={hasWindow && isFloating} />;
}

interface PanelProps extends Props {
  /** Whether the floating window is open over this view. */
  readonly isBesideWindow: boolean;
}

function WaitingPanel({ onMinimize, isBesideWindow }: PanelProps) {
  const names = useControlNames();
  const context = useBuildContext();
  const ref = useProviderRef();
  const tips = useWatch(tipsProvider);
  const isPointedAt = useWatch(historyTutorialManagerProvider) === 'pointViewLaterButton';
  const buttons = useRef<HTMLDivElement>(null);
  usePointAtLeaving(buttons, isPointedAt);

  // Advances the tutorial before navigating, so the step is already over when the history opens.
  const goToHistory = () => {
    ref.notifier(historyTutorialManagerProvider).incrementTutorialProgress();
    navigateAfterPost(context, historyTab);
  };
  // Opens the window before any navigation, while this screen is still in front. In the tutorial
  // step a minimize counts as leaving, just like the other button.
  const minimize = () => {
    ref.invalidate(generateHistoriesProvider);
    onMinimize();
    if (isPointedAt) goToHistory();
  };
  // Outside the tutorial step ViewLaterButton gets no handler from here. The "|| undefined" on
  // data-beside-window removes the attribute, as React would write false out as text and a
  // selector for its presence would still match.
  return (
    <main className={styles.panel}>
      <div
        ref={buttons}
        className={styles.buttons}
        data-beside-window={isBesideWindow || undefined}
      >
        <ViewLaterButton onPressed={isPointedAt ? goToHistory : undefined} />
        <AppOutlinedButton
          icon={<PictureInPictureIcon size={18} weight="bold" />}
          label={names.minimize}
          width={s(44)}
          height={s(36)}
          padding={0}
          onPressed={minimize}
        />
      </div>
      <div className={styles.animation}>
        <GenerateAnimation />
      </div>
      <div className={styles.hint}>
        <HintBox {...tips} />
      </div>
    </main>
  );
}
