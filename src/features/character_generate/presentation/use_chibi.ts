import { useEffect } from 'react';
import { useProviderRef, useWatch } from '@/state/react';
import { listenForPicture } from '../data/design_pictures';
import { getCurrentHistory, updateCurrentHistory } from '../domain/character_generate_history';
import { changeHistory, type Design } from '../state/design_state';

/**
 * Stores the chibi of a confirmed design when it arrives. The design screen waits for it, as its
 * user may have left before the preview could open, and a second confirmation counts again.
 */
export function useChibi(design: Design): void {
  const ref = useProviderRef();
  const awaited = useWatch(design.historyProvider, (history) => {
    const { pictureId, image } = getCurrentHistory(history)?.distortingImage ?? {};
    return image instanceof Blob ? undefined : pictureId;
  });
  useEffect(() => {
    if (!awaited) return;
    return listenForPicture(ref, awaited, ({ image }) => {
      if (image === undefined) return;
      const distortingImage = { pictureId: awaited, image };
      changeHistory(ref, design, (history) =>
        // An undo may just have changed the entry.
        getCurrentHistory(history)?.distortingImage.pictureId === awaited
          ? updateCurrentHistory(history, { distortingImage })
          : history,
      );
    });
  }, [ref, design, awaited]);
}
