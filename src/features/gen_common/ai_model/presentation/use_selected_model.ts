import { useLayoutEffect } from 'react';
import { usePageIsVisible } from '@/router';
import { useProviderRef, useWatch } from '@/state/react';
import { selectedModelIdProvider } from '../../state/selected_model_id';
import type { AiModel } from '../domain/ai_model';
import { checkAndUpdateSelectedModel } from '../state/check_selected_model';

/**
 * The model that a screen shows, prices and sends: the user's choice, or the first of those offered.
 * The choice is shared by all screens, so it is put right whenever this one shows. `offered` must
 * stay the same list from one drawing to the next.
 */
export function useSelectedModel(offered: readonly AiModel[]): AiModel | undefined {
  const ref = useProviderRef();
  const selectedId = useWatch(selectedModelIdProvider);
  // A covered screen would take the choice from the one that covers it.
  const isVisible = usePageIsVisible();
  useLayoutEffect(() => {
    if (isVisible) checkAndUpdateSelectedModel(ref, offered);
  }, [ref, offered, selectedId, isVisible]);
  return offered.find(({ id }) => id === selectedId) ?? offered[0];
}
