import type { RefObject } from 'react';
import type { BuildContext } from '@/router';
import { showApp1stGenerateTutorial } from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import type { ShownCoachMark } from '@/shared/presentation/tutorial/show_coach_mark';
import { delay } from '@/shared/utils/delay';

interface ThemeTutorialStep {
  readonly target: RefObject<Element | null>;
  readonly text: string;
  /** The delay before it shows, in milliseconds. */
  readonly pause: number;
  readonly isAbove?: boolean;
  /** Called at a tap on the target. */
  readonly onNext?: () => void;
  /** Called after that tap, once the coach mark is gone and the page can have the focus again. */
  readonly onGone?: () => void;
  /** Called if the user skips the tutorial, or if the target can't be shown. */
  readonly onEnd: () => void;
}

/** Highlights a control of the theme screens. Returns a function that cancels the step. */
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

/** Resolves when the target's transition has ended: a coach mark doesn't follow its target. */
export function atRest(target: Element | null): Promise<unknown> {
  const moving = document
    .getAnimations()
    .filter(({ effect }) => effect instanceof KeyframeEffect && effect.target?.contains(target));
  return Promise.allSettled(moving.map(({ finished }) => finished));
}
