/*
 * Walks a new account through four coach marks, two on the level and two on the tickets. A delayed
 * start shows the first one, and each mark's next button opens the following one until the last.
 * Finishing and skipping both end the tour through one function, which clears the stored flag and
 * logs how far the user came. The returned function stops the tour at whatever point it has
 * reached.
 */
import type { RefObject } from 'react';
import type { BuildContext } from '@/router';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { showApp1stGenerateTutorial } from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import type { ShownCoachMark } from '@/shared/presentation/tutorial/show_coach_mark';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { scaleFactor } from '@/shared/themes/scale';
import type { Ref } from '@/state';

/** True for a new account until the header was explained to it. */
export const shouldShowLevelTicketTutorialProvider = appBoolPreferenceProvider(
  'shouldShowLevelTicketTutorial',
);

interface Targets {
  readonly level: RefObject<Element | null>;
  readonly ticket: RefObject<Element | null>;
}

/**
 * Shown in this order. The skipped text is logged when the user leaves at that step, so it has to
 * stay with its own entry.
 */
const steps = [
  { target: 'level', text: 'levelTicketTutorial1', skipped: '1_tap_skip_on_level_former' },
  { target: 'level', text: 'levelTicketTutorial2', skipped: '2_tap_skip_on_level_latter' },
  { target: 'ticket', text: 'levelTicketTutorial3', skipped: '3_tap_skip_on_ticket_former' },
  { target: 'ticket', text: 'levelTicketTutorial4', skipped: '4_tap_skip_on_ticket_latter' },
] as const;

/**
 * Explains the level and the tickets once the screen has settled. Returns a function that cancels
 * it.
 */
export function showLevelTicketTutorial(
  context: BuildContext,
  ref: Ref,
  targets: Targets,
): () => void {
  // Holds the latest mark only, so cancelling closes the one opened last. It is undefined until
  // the delay has passed.
  let mark: ShownCoachMark | undefined;
  const showStep = (index: number) => {
    mark = pointAt(context, ref, targets, index, () => showStep(index + 1));
  };
  // The screen can be gone after the half second, so the context is checked again before anything
  // is shown.
  const timer = setTimeout(() => context.mounted && showStep(0), 500);
  // Cancelling doesn't call end itself: it neither clears the flag nor logs an event.
  return () => {
    clearTimeout(timer);
    void mark?.close();
  };
}

function pointAt(
  context: BuildContext,
  ref: Ref,
  targets: Targets,
  index: number,
  onNext: () => void,
): ShownCoachMark {
  // The index stays in range because the last step, index 3, ends the tour instead of asking for
  // index 4.
  const { target, text, skipped } = steps[index]!;
  const isLast = index === steps.length - 1;
  const { l10n } = context;
  // Clears the flag whether the tour was finished or skipped, so a skipped tour counts as shown.
  const end = (progress: string) => {
    ref.notifier(shouldShowLevelTicketTutorialProvider).update(false);
    ref.read(amplitudeServiceProvider).logEvent('endLevelTicketTutorial', { progress });
  };
  return showApp1stGenerateTutorial(context, {
    target: targets[target],
    text: l10n[text],
    nipLocation: 'top',
    targetAlign: 'bottom',
    showButton: true,
    buttonText: isLast ? l10n.gotIt : l10n.next,
    height: 110 * scaleFactor(context.size),
    radius: 5,
    alignSkip: 'bottomRight',
    // Skipping at index 1 logs "2_tap_skip_on_level_latter"; only the last button logs the text
    // given here.
    onNext: () => (isLast ? end('5_tap_end_on_ticket_latter') : onNext()),
    onSkip: () => end(skipped),
  });
}
