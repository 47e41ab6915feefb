/*
 * Starts a timer while the page is on top and then points at the header's button, if a stored flag
 * says the hint is still due.
 */
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { useBuildContext, usePageIsOnTop } from '@/router';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import {
  showAppTutorialCoachMark,
  underHeadAction,
} from '@/shared/presentation/tutorial/show_app_tutorial_coach_mark';
import { useFailureReport } from '@/shared/presentation/use_failure_report';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useProviderRef } from '@/state/react';
import { designNewCharacter } from '../design_new_character';

/** In milliseconds: gives the user time to look at the list. */
const pause = 1100;

/** Suggests designing a second character. Shown at most once. */
export function useSecondCharacterTutorial(target: RefObject<HTMLElement | null>): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  const report = useFailureReport();
  const isOnTop = usePageIsOnTop();

  // As an effect event, this reads the latest values without being a dependency, so a render
  // doesn't restart the timer.
  const invite = useEffectEvent(() => {
    const flag = appBoolPreferenceProvider('shouldShowAvatarCreateTutorial');
    const isDue = ref.read(flag);
    // Cleared before anything is shown, so a later run finds it false.
    ref.notifier(flag).update(false);
    if (!isDue || target.current === null) return;
    ref.read(amplitudeServiceProvider).logEvent('show2ndCharacterTutorial');
    showAppTutorialCoachMark(context, {
      ...underHeadAction,
      target,
      text: context.l10n.tutorialGenerateAvatar,
      buttonText: context.l10n.tutorialGenerateAvatarTry,
      // Nothing awaits this call, so a failure has to be reported here.
      onNext: () => void designNewCharacter(context, ref).catch(report),
    });
  });
  // Leaving within the pause cancels the hint; coming back starts the full 1100 ms again.
  useEffect(() => {
    if (!isOnTop) return;
    const timer = setTimeout(invite, pause);
    return () => clearTimeout(timer);
  }, [isOnTop]);
}
