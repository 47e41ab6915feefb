/*
 * Shows a tutorial bubble at the first history card when the tutorial has reached that step. The
 * watched progress, the page's visibility and the presence of a card together decide when it is
 * due; an effect then opens it after a pause. Its buttons report back to the tutorial's manager.
 */
import { type RefObject, useEffect } from 'react';
import { historyTutorialManagerProvider } from '@/features/gen_common/history/state/history_tutorial';
import { openAfter } from '@/features/gen_common/presentation/open_after';
import { useBuildContext, usePageIsVisible } from '@/router';
import { showApp1stGenerateTutorial } from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';

const pause = 500;

/** The last step of the tutorial from the first wait: shows where finished pictures are. */
export function useHistoryTutorial(card: RefObject<Element | null>, hasCard: boolean): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  const isNext = useWatch(historyTutorialManagerProvider) === 'pointHistoryTab';
  // The hook is called first in the condition because React needs it on every render; behind `&&`
  // it could be skipped.
  const isDue = usePageIsVisible() && isNext && hasCard;
  useEffect(() => {
    if (!isDue) return;
    const tutorial = ref.notifier(historyTutorialManagerProvider);
    const { historyTutorialHistoryTab, gotIt } = context.l10n;
    // What `openAfter` returns becomes the effect's cleanup. React runs it when the step is no
    // longer due, for example because the user leaves the page, or when the component unmounts.
    return openAfter(pause, () =>
      showApp1stGenerateTutorial(context, {
        target: card,
        text: historyTutorialHistoryTab,
        nipLocation: 'top',
        targetAlign: 'bottom',
        height: s(130),
        alignSkip: 'bottomRight',
        showButton: true,
        buttonText: gotIt,
        onNext: () => tutorial.incrementTutorialProgress(),
        onSkip: () => tutorial.endTutorial(),
      }),
    );
  }, [isDue, card, context, ref]);
}
