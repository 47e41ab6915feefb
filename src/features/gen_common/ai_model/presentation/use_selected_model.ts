import { useLayoutEffect } from 'react';
import { usePageIsVisible } from '@/router';
import { useProviderRef, useWatch } from '@/state/react';
import { selectedModelIdProvider } from '../../state/selected_model_id';
import type { AiModel } from '../domain/ai_model';
import { checkAndUpdateSelectedModel } from '../state/check_selected_model';

/**
 * The model that a screen shows, prices and sends: the user's selection, or else the first one
 * offered. All screens share the selection, so a screen corrects it whenever it becomes visible.
 * `offered` must be the same array in every render.
 */
export function useSelectedModel(offered: readonly AiModel[]): AiModel | undefined {
  const ref = useProviderRef();
  const selectedId = useWatch(selectedModelIdProvider);
  // A covered screen must not change the selection of the one on top.
  const isVisible = usePageIsVisible();
  useLayoutEffect(() => {
    if (isVisible) checkAndUpdateSelectedModel(ref, offered);
  }, [ref, offered, selectedId, isVisible]);
  return offered.find(({ id }) => id === selectedId) ?? offered[0];
}
