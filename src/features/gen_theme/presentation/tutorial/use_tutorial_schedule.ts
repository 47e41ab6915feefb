import { useEffect, useRef, useState } from 'react';
import { tutorialManagerProvider } from '@/features/gen_common/state/tutorial_manager';
import { useBuildContext } from '@/router';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useProviderRef } from '@/state/react';
import { type TutorialSession, tutorialSchedule } from '../../domain/tutorial_schedule';
import { tutorialThemeIdProvider } from '../../state/tutorial_theme_id';

export interface TutorialSchedule {
  /** Empty while no tutorial is running on this screen. */
  readonly sessions: readonly TutorialSession[];
  /** Called if the user skips it, or if it can't continue. */
  readonly end: () => void;
  /** Called when the user requests the picture. */
  readonly finish: () => void;
}

const none: readonly TutorialSession[] = [];

/** Starts the tutorial when the cards of its theme open. Opening another theme ends it. */
export function useTutorialSchedule(themeId: string): TutorialSchedule {
  const context = useBuildContext();
  const ref = useProviderRef();
  const [sessions, setSessions] = useState(none);
  const hasAskedForPicture = useRef(false);

  const end = () => {
    setSessions(none);
    ref.notifier(tutorialManagerProvider).endTutorial(themeId);
  };
  const finish = () => {
    hasAskedForPicture.current = true;
    setSessions(none);
    ref.notifier(tutorialManagerProvider).finish();
  };
  const start = async () => {
    await ref.notifier(tutorialThemeIdProvider).fetch();
    if (!context.mounted || ref.read(tutorialThemeIdProvider) !== themeId) return end();
    // On a slow connection, the user may have pressed the button before the answer arrived.
    if (hasAskedForPicture.current) return;
    ref.notifier(tutorialManagerProvider).startTutorial();
    setSessions(
      tutorialSchedule(context.l10n, themeId, ref.read(appSettingsProvider).tutorialThemeIds),
    );
  };
  useOnMount(() => void start());

  // Other tutorials wait for this one, so it also has to end when its screen is closed.
  useEffect(() => {
    if (sessions !== none) return () => ref.notifier(tutorialManagerProvider).finish();
  }, [sessions, ref]);
  return { sessions, end, finish };
}
