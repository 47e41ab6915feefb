/*
 * Shows a coach mark on the quest button, guided by a stored preference and a config flag. The
 * effect runs when the page becomes visible, logs the view, then waits before it calls
 * `showTutorial`. Either way out of the mark, going on or skipping, turns the preference off, so
 * later runs stop at the first check.
 */
import { type RefObject, useEffect } from 'react';
import { type BuildContext, useBuildContext, usePageIsVisible } from '@/router';
import { MissionListRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { showApp1stGenerateTutorial } from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import type { ShownCoachMark } from '@/shared/presentation/tutorial/show_coach_mark';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import { shouldShowQuestTutorialProvider } from '../state/missions';

type Target = RefObject<Element | null>;

/** Points a new account at the quest button once the screen has settled. */
export function useQuestTutorial(target: Target): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  const isVisible = usePageIsVisible();
  useEffect(() => {
    // The preference is read, not watched, so turning it off doesn't run the effect again.
    if (!isVisible || !ref.read(shouldShowQuestTutorialProvider)) return;
    const { showQuestTutorial } = ref.read(abTestConfigProvider);
    // Logged before the flag is checked, so that accounts with and without the tutorial are both
    // counted.
    ref.read(amplitudeServiceProvider).logEvent('viewQuestIconForTheFirstTime', {
      showQuestTutorial,
    });
    if (!showQuestTutorial) return;
    let mark: ShownCoachMark | undefined;
    const timer = setTimeout(() => {
      mark = showTutorial(context, ref, target);
    }, 500);
    // Hiding or leaving the page within the 500 ms cancels the timer; after that `mark` is set and
    // is closed instead.
    return () => {
      clearTimeout(timer);
      void mark?.close();
    };
  }, [isVisible, context, ref, target]);
}

function showTutorial(context: BuildContext, ref: Ref, target: Target): ShownCoachMark {
  const end = () => ref.notifier(shouldShowQuestTutorialProvider).update(false);
  return showApp1stGenerateTutorial(context, {
    target,
    text: context.l10n.clearQuestAndReceiveDiamond,
    nipLocation: 'bottom',
    targetAlign: 'top',
    showButton: false,
    onNext: () => {
      void context.push(MissionListRoute);
      end();
    },
    onSkip: end,
  });
}
