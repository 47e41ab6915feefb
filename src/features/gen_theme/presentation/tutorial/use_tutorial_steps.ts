/*
 * Plays the sessions of a schedule as a state machine. progress selects the session and stage says
 * what happens in it; an effect plays that pair and cancels its mark or timer when the pair
 * changes or the page is hidden. A session without text goes from pointing to chosen and on to the
 * next one. A session with text goes through typing to the generate button. Ending or finishing
 * the schedule empties its sessions, which stops the machine.
 */
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { useBuildContext, usePageIsVisible } from '@/router';
import { leaveTextField } from '@/shared/presentation/fields/leave_text_field';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useProviderRef } from '@/state/react';
import type { TutorialSession } from '../../domain/tutorial_schedule';
import { showThemeTutorial } from './show_theme_tutorial';
import type { TutorialSchedule } from './use_tutorial_schedule';

/** The current step, for the page that it is on. */
export interface TutorialStep extends TutorialSession {
  /** The ref for the step's option or field. */
  readonly target: (element: HTMLElement | null) => void;
  /** Whether the coach mark is hidden, to make room for the keyboard. */
  readonly isTyping: boolean;
  /** Called at every change of the text. */
  readonly onText: (text: string) => void;
  /** Continues without the text. */
  readonly onNext: () => void;
}

interface Screen {
  readonly tabs: AppTabs;
  readonly pageCount: number;
  readonly generateButton: RefObject<HTMLElement | null>;
  /** Selects what a step asks for. */
  readonly choose: (session: TutorialSession) => void;
}

type Stage = 'pointing' | 'chosen' | 'typing' | 'typed' | 'generating';

/** In milliseconds. */
const pauses = { beforeMark: 200, afterCharacter: 200, afterOption: 300, afterText: 500 };
const firstGlide = 1000;

/** Guides through a theme's pages to the generate button. Returns the current step. */
export function useTutorialSteps(
  schedule: TutorialSchedule,
  screen: Screen,
): TutorialStep | undefined {
  const { tabs, pageCount, generateButton, choose } = screen;
  const context = useBuildContext();
  const ref = useProviderRef();
  const isVisible = usePageIsVisible();
  const target = useRef<HTMLElement>(null);
  const [{ progress, stage }, setState] = useState({ progress: 0, stage: 'pointing' as Stage });
  // Undefined when the schedule is empty or progress is past its end; the effect then plays
  // nothing and the hook returns undefined.
  const session = schedule.sessions[progress];
  const goTo = (next: Stage) => setState({ progress, stage: next });

  const point = (step: TutorialSession) => {
    // A cardIndex outside the pages leaves the tabs where they are: with 3 pages, index 2 is still
    // selected and index 3 is not. Only the second session, at progress 1, passes its own glide.
    if (step.cardIndex < pageCount)
      tabs.select(step.cardIndex, progress === 1 ? firstGlide : undefined);
    const take = () => {
      choose(step);
      goTo('chosen');
    };
    // Without text, the tap itself makes the choice. With text, the stage changes only once the
    // mark is gone, since the field can't have the focus before that.
    return showThemeTutorial(context, {
      target,
      text: step.instruction,
      pause: pauses.beforeMark,
      ...(step.text === undefined ? { onNext: take } : { onGone: () => goTo('typing') }),
      onEnd: schedule.end,
    });
  };
  const pointAtButton = () =>
    showThemeTutorial(context, {
      target: generateButton,
      text: context.l10n.themeTutorialGenerate,
      pause: pauses.beforeMark,
      isAbove: true,
      onNext() {
        // The tutorial is finished before the click, so the button's own handler already runs
        // outside it.
        schedule.finish();
        // If the diamond state is an error, a toast replaces the click, and the tutorial is over
        // all the same. The ref holds an element around the button, hence the search inside it.
        if (ref.read(asyncDiamondProvider).kind !== 'error') {
          generateButton.current?.querySelector('button')?.click();
        } else showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
      },
      onEnd: schedule.end,
    });

  const play = useEffectEvent((step: TutorialSession, now: Stage) => {
    switch (now) {
      case 'pointing':
        return point(step);
      case 'chosen':
        // The pause adds to the one before the next mark: after the first session 200 + 200 ms,
        // after a later one 300 + 200 ms.
        return after(progress === 0 ? pauses.afterCharacter : pauses.afterOption, () =>
          setState({ progress: progress + 1, stage: 'pointing' }),
        );
      // No timer here: the step's onText or onNext moves on.
      case 'typing':
        return undefined;
      case 'typed':
        return after(pauses.afterText, () => goTo('generating'));
      case 'generating':
        return pointAtButton();
    }
  });
  useEffect(() => {
    // Returns the cancel function as the effect's cleanup. When a hidden page becomes visible
    // again, the current stage is played from its start.
    if (session && isVisible) return play(session, stage);
  }, [session, stage, isVisible]);

  const leaveText = (next: Stage) => {
    leaveTextField();
    goTo(next);
  };
  return (
    session && {
      ...session,
      target: (element) => {
        target.current = element;
      },
      isTyping: stage === 'typing',
      onText: (text) => {
        // The expected text may stand anywhere in the field: for "cat", "a cat" is enough and "ca"
        // is not.
        if (session.text !== undefined && text.includes(session.text)) leaveText('typed');
      },
      // Skips the typed stage and its pause, as there is no finished text to leave on view.
      onNext: () => leaveText('generating'),
    }
  );
}

function after(milliseconds: number, work: () => void): () => void {
  const timer = setTimeout(work, milliseconds);
  return () => clearTimeout(timer);
}
