import type { RefObject } from 'react';
import type { BuildContext } from '@/router';
import { showApp1stGenerateTutorial } from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import type { ShownCoachMark } from '@/shared/presentation/tutorial/show_coach_mark';
import { delay } from '@/shared/utils/delay';

interface ThemeTutorialStep {
  readonly target: RefObject<Element | null>;
  readonly text: string;
  /** In milliseconds, before it shows. */
  readonly pause: number;
  readonly isAbove?: boolean;
  /** A tap on the target. */
  readonly onNext?: () => void;
  /** After that tap, when the mark has left and the page can take the focus again. */
  readonly onGone?: () => void;
  /** The user has skipped the tutorial, or the target can't be shown. */
  readonly onEnd: () => void;
}

/** Points at one control of the theme screens. Gives what takes the step back. */
export function showThemeTutorial(context: BuildContext, step: ThemeTutorialStep): () => void {
  const { target, text, pause, isAbove = false, onNext, onGone, onEnd } = step;
  let mark: ShownCoachMark | undefined;
  let isTakenBack = false;
  const show = async () => {
    await delay(pause);
    await atRest(target.current);
    if (isTakenBack) return;
    mark = showApp1stGenerateTutorial(context, {
      target,
      text,
      nipLocation: isAbove ? 'bottom' : 'top',
      targetAlign: isAbove ? 'top' : 'bottom',
      showButton: false,
      onNext() {
        onNext?.();
        void mark?.close().then(onGone);
      },
      onSkip: onEnd,
      onMissing: onEnd,
    });
  };
  void show();
  return () => {
    isTakenBack = true;
    void mark?.close();
  };
}

/** A spotlight stays where it was put, so the page or tab that brings its target has to be there. */
export function atRest(target: Element | null): Promise<unknown> {
  const moving = document
    .getAnimations()
    .filter(({ effect }) => effect instanceof KeyframeEffect && effect.target?.contains(target));
  return Promise.allSettled(moving.map(({ finished }) => finished));
}
