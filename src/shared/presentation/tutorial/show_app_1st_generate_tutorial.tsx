import type { RefObject } from 'react';
import type { BuildContext } from '@/router';
import type { Length } from '@/shared/themes/scale';
import { AppTutorialSkipWidget } from './app_tutorial_skip_widget';
import type { ContentPosition } from './coach_mark';
import styles from './show_app_1st_generate_tutorial.module.css';
import { type ShownCoachMark, showCoachMark } from './show_coach_mark';
import type { NipLocation } from './speech_balloon';
import { ThemeTutorialBalloon } from './theme_tutorial_balloon';

/** One step of a scripted tutorial. */
export interface TutorialStep {
  readonly target: RefObject<Element | null>;
  readonly text: string;
  readonly nipLocation: NipLocation;
  readonly targetAlign: 'bottom' | 'top' | 'custom';
  /** The position of the text if it is not next to the target. */
  readonly customPosition?: ContentPosition;
  /** Whether the text has a button. Without one, the user continues with a tap on the target. */
  readonly showButton: boolean;
  readonly buttonText?: string;
  readonly height?: Length;
  /** The distance of the balloon's tip from its middle. */
  readonly offset?: Length;
  /** The radius of the spotlight's corners. */
  readonly radius?: number;
  readonly alignSkip?: 'topRight' | 'bottomRight' | 'topLeft' | 'bottomLeft';
  readonly onNext: () => void;
  readonly onSkip: () => void;
  /** Called if the target is not on the screen, so that nothing was shown. */
  readonly onMissing?: () => void;
}

/** Shows a step in the next frame, when its target has been laid out. */
export function showApp1stGenerateTutorial(
  context: BuildContext,
  step: TutorialStep,
): ShownCoachMark {
  let shown: ShownCoachMark | undefined;
  let isClosed = false;
  requestAnimationFrame(() => {
    if (isClosed || !context.mounted) return;
    shown = show(context, step);
    if (shown === undefined) step.onMissing?.();
  });
  return {
    async close() {
      isClosed = true;
      await shown?.close();
    },
  };
}

function show(context: BuildContext, step: TutorialStep): ShownCoachMark | undefined {
  const { targetAlign, customPosition = { bottom: 0 }, radius = 20 } = step;
  const target = step.target.current;
  if (target === null) {
    console.error('The tutorial found no target');
    return;
  }
  if (target.getClientRects().length === 0) {
    console.error("The tutorial's target has no box");
    return;
  }
  const next = () => {
    step.onNext();
    void shown.close();
  };
  const skip = () => {
    void shown.close();
    step.onSkip();
  };
  const { text, nipLocation, offset, height, showButton } = step;
  const { buttonText = context.l10n.next } = step;
  const shown = showCoachMark(context, {
    target,
    radius,
    place: targetAlign === 'custom' ? customPosition : targetAlign,
    content: (
      <ThemeTutorialBalloon
        text={text}
        nipLocation={nipLocation}
        nipOffset={offset}
        height={height}
        button={showButton ? { text: buttonText, onPressed: next } : undefined}
      />
    ),
    onTargetTap: next,
    skip: (
      <div className={`${styles.skip} ${styles[step.alignSkip ?? 'topRight']}`}>
        <AppTutorialSkipWidget onPressed={skip} />
      </div>
    ),
  });
  return shown;
}
