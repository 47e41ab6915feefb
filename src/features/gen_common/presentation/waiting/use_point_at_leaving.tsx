import { type RefObject, useEffect } from 'react';
import { useBuildContext } from '@/router';
import { showApp1stGenerateTutorial } from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import { useProviderRef } from '@/state/react';
import { historyTutorialManagerProvider } from '../../history/state/history_tutorial';

/** During the first wait, points at the buttons that leave it. */
export function usePointAtLeaving(buttons: RefObject<HTMLElement | null>, isDue: boolean): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  useEffect(() => {
    if (!isDue) return;
    let closeMark = () => {};
    const timer = setTimeout(() => {
      const mark = showApp1stGenerateTutorial(context, {
        target: buttons,
        text: context.l10n.historyTutorialLeaving,
        nipLocation: 'top',
        targetAlign: 'bottom',
        alignSkip: 'bottomRight',
        showButton: true,
        buttonText: context.l10n.gotIt,
        onNext: () => {},
        onSkip: () => ref.notifier(historyTutorialManagerProvider).endTutorial(),
      });
      closeMark = () => void mark.close();
    }, 100);
    return () => {
      clearTimeout(timer);
      closeMark();
    };
  }, [isDue, buttons, context, ref]);
}
