/*
 * Decides when the header's tutorial is due and starts it. The turn comes from three providers,
 * and the hook for the header adds that the header takes part and its page is visible. Other
 * tutorials can ask for the same turn, so that they don't overlap with this one.
 */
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
 * Explains the header to a new account, after the tutorials about themes and the history. Returns
 * the refs of the highlighted elements.
 */
export function useLevelTicketTutorial(isHere: boolean) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const level = useRef<HTMLSpanElement>(null);
  const ticket = useRef<HTMLSpanElement>(null);
  const isVisible = usePageIsVisible();
  // The hook has to come first: after `isHere &&` it would be skipped on some renders, which React
  // doesn't allow.
  const isDue = useIsLevelTicketsTurn() && isHere && isVisible;

  useEffect(() => {
    // A page that can be popped lies on top of another one, and there the tutorial doesn't start.
    if (!isDue || context.router.canPop()) return;
    const isShown = ref.read(abTestConfigProvider).showLevelTicketTutorial;
    // Logged even when the config switches the tutorial off, with that choice as a property, so
    // both groups can be compared.
    ref.read(amplitudeServiceProvider).logEvent('viewLevelTicketForTheFirstTime', {
      'show level ticket tutorial': isShown,
    });
    // What this returns becomes the effect's cleanup, which runs when the tutorial is no longer
    // due or the header unmounts.
    if (isShown) return showLevelTicketTutorial(context, ref, { level, ticket });
  }, [isDue, context, ref]);
  return { level, ticket };
}

/** Whether the header's tutorial is running or about to start. Other tutorials wait for it. */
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
