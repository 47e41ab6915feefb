import { type RefObject, useEffect, useState } from 'react';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import { AppSwipeOverlay } from '@/shared/presentation/tutorial/app_swipe_overlay';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useProviderRef, useWatch } from '@/state/react';
import { showCharacterGenerateTutorial } from './design_tutorial';
import { showCharacterGenerateGuideDialog } from './welcome_dialog';

const tutorialShownProvider = appBoolPreferenceProvider('character_generate_tutorial_shown');

interface Props {
  /** Whether the options are rendered. */
  readonly isReady: boolean;
  readonly tabs: AppTabs;
  readonly done: RefObject<HTMLElement | null>;
}

/** Introduces the screen to a guest: once with a tutorial, or a welcome and a hint to swipe. */
export function GuestGuide({ isReady, tabs, done }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const config = useWatch(abTestConfigProvider);
  const hasTutorial = config.isCharacterGenerateTutorialNewVersion;
  const [isSwipeOverlayVisible, setSwipeOverlayVisible] = useState(!hasTutorial);

  useOnMount(() =>
    ref.read(amplitudeServiceProvider).logEvent('viewCharacterGenerateScreen', {
      'Before Register': true,
      'Offer Redo Undo': config.isRedoUndoAvailable,
      'Start Tutorial': hasTutorial,
    }),
  );
  useEffect(() => {
    if (!isReady || ref.read(tutorialShownProvider)) return;
    ref.notifier(tutorialShownProvider).update(true);
    if (hasTutorial) void showCharacterGenerateTutorial(context, tabs, done);
    else showCharacterGenerateGuideDialog(context);
  }, [context, ref, isReady, hasTutorial, tabs, done]);

  if (!isReady || !isSwipeOverlayVisible) return null;
  return <AppSwipeOverlay place="avatar" onClose={() => setSwipeOverlayVisible(false)} />;
}
