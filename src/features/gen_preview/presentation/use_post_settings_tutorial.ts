/*
 * Shows a coach mark on the posting button once the page has been on top for a moment. A timer
 * starts when the page comes to the top and is cancelled when it is covered or closed. The stored
 * flag is only touched when the timer fires.
 */
import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { useBuildContext, usePageIsOnTop } from '@/router';
import { PostSettingsRoute } from '@/router/routes';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import {
  showAppTutorialCoachMark,
  underHeadAction,
} from '@/shared/presentation/tutorial/show_app_tutorial_coach_mark';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useProviderRef } from '@/state/react';

/** In milliseconds: gives the user time to see the picture. */
const pause = 1100;

/** Suggests posting the first picture to a new member. Shown at most once. */
export function usePostSettingsTutorial(
  target: RefObject<HTMLElement | null>,
  picture: GeneratedImage,
): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  const isOnTop = usePageIsOnTop();

  // An effect event sees the latest picture without being a dependency, so a change of picture
  // doesn't restart the timer.
  const invite = useEffectEvent(() => {
    const isDue = GeneratePrefsDataSource.shouldShowPostSettingsTutorial(ref);
    // Cleared before anything is shown, so a later call finds it false and stops below.
    GeneratePrefsDataSource.setShouldShowPostSettingsTutorial(ref, false);
    if (!isDue) return;
    const follow = () => void context.push(PostSettingsRoute({ dto: picture }));
    showAppTutorialCoachMark(context, {
      ...underHeadAction,
      target,
      text: context.l10n.tutorialPostSettings,
      buttonText: 'OK',
      onNext: follow,
      onOverlayTap: follow,
    });
    ref.read(amplitudeServiceProvider).logEvent('show2ndCharacterTutorial');
  });
  useEffect(() => {
    if (!isOnTop) return;
    const timer = setTimeout(invite, pause);
    // If the page is covered after 500 ms, nothing is shown and the full 1100 ms start again on
    // return.
    return () => clearTimeout(timer);
  }, [isOnTop]);
}
