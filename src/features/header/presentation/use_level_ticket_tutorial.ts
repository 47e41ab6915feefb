import { useEffect, useRef } from 'react';
import {
  shouldShowLevelTicketTutorialProvider,
  showLevelTicketTutorial,
} from '@/features/diamond_and_ticket/presentation/show_level_ticket_tutorial';
import { historyTutorialManagerProvider } from '@/features/gen_common/history/state/history_tutorial';
import { tutorialManagerProvider } from '@/features/gen_common/state/tutorial_manager';
import { useBuildContext, usePageIsVisible } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useProviderRef, useWatch } from '@/state/react';

/**
 * Explains the header to a new account, after the tutorials of themes and of the history. Gives what
 * is pointed at.
 */
export function useLevelTicketTutorial(isHere: boolean) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const level = useRef<HTMLSpanElement>(null);
  const ticket = useRef<HTMLSpanElement>(null);
  const isVisible = usePageIsVisible();
  const isDue = useIsLevelTicketsTurn() && isHere && isVisible;

  useEffect(() => {
    if (!isDue || context.router.canPop()) return;
    const isShown = ref.read(abTestConfigProvider).showLevelTicketTutorial;
    ref.read(amplitudeServiceProvider).logEvent('viewLevelTicketForTheFirstTime', {
      'show level ticket tutorial': isShown,
    });
    if (isShown) return showLevelTicketTutorial(context, ref, { level, ticket });
  }, [isDue, context, ref]);
  return { level, ticket };
}

/** Whether the header is about to be explained, or is being explained. Other tutorials wait. */
export function useIsLevelTicketTutorialAhead(): boolean {
  const { showLevelTicketTutorial: isShown } = useWatch(abTestConfigProvider);
  return useIsLevelTicketsTurn() && isShown;
}

function useIsLevelTicketsTurn(): boolean {
  const isUnexplained = useWatch(shouldShowLevelTicketTutorialProvider);
  const isHistoryKnown = useWatch(historyTutorialManagerProvider) === 'end';
  const { isFinished } = useWatch(tutorialManagerProvider);
  return isUnexplained && isHistoryKnown && isFinished;
}
