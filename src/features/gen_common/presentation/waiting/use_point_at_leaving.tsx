import { type RefObject, useEffect } from 'react';
import { historyTutorialManagerProvider } from '@/features/gen_history/state/history_tutorial';
import { useBuildContext } from '@/router';
import { showApp1stGenerateTutorial } from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import { l10nText } from '@/shared/utils/bilingual_text';
import { useProviderRef } from '@/state/react';

const text =
  'You can press these buttons and do\nother things while you wait / ' +
  'これらのボタンを押して、\n他の操作をしながらイラストの完成を待つこともできます';

/** On the first wait, shows that nobody has to stay and watch. */
export function usePointAtLeaving(buttons: RefObject<HTMLElement | null>, isDue: boolean): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  useEffect(() => {
    if (!isDue) return;
    let closeMark = () => {};
    const timer = setTimeout(() => {
      const mark = showApp1stGenerateTutorial(context, {
        target: buttons,
        text: l10nText(context, text),
        nipLocation: 'top',
        targetAlign: 'bottom',
        alignSkip: 'bottomRight',
        showButton: true,
        buttonText: l10nText(context, 'Got it / わかった'),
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
