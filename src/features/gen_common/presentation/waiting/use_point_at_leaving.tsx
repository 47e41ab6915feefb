/*
 * Waits until isDue turns true, then opens a tutorial bubble aimed at the given buttons after a
 * short delay. The hook returns nothing; it works purely through its effect.
 */
import { type RefObject, useEffect } from 'react';
import { useBuildContext } from '@/router';
import { showApp1stGenerateTutorial } from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import { useProviderRef } from '@/state/react';
import { historyTutorialManagerProvider } from '../../history/state/history_tutorial';
import { openAfter } from '../open_after';

/** During the first wait, points at the buttons that leave it. */
export function usePointAtLeaving(buttons: RefObject<HTMLElement | null>, isDue: boolean): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  useEffect(() => {
    if (!isDue) return;
    // The value of openAfter is handed to React as the effect's cleanup, which runs before the
    // effect repeats and on unmount.
    return openAfter(100, () =>
      showApp1stGenerateTutorial(context, {
        target: buttons,
        text: context.l10n.historyTutorialLeaving,
        nipLocation: 'top',
        targetAlign: 'bottom',
        alignSkip: 'bottomRight',
        showButton: true,
        buttonText: context.l10n.gotIt,
        onNext: () => {},
        // The notifier is looked up when the person skips, not when the bubble opens.
        onSkip: () => ref.notifier(historyTutorialManagerProvider).endTutorial(),
      }),
    );
  }, [isDue, buttons, context, ref]);
}
