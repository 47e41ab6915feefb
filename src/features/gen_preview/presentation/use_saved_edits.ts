import { useEffect, useEffectEvent } from 'react';
import { generatedPictureProvider } from '@/features/gen_common/state/generated_picture';
import { savedEditsProvider } from '@/features/gen_common/state/saved_edits';
import { useBuildContext, useForm } from '@/router';
import { useProviderRef, useWatch } from '@/state/react';

/**
 * The edits of the pictures that were opened on this page are its form. They end with the
 * page, although a card in the history may keep the pictures' states alive.
 */
export function useSavedEdits(pictureIds: readonly string[]): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  useForm(useWatch(savedEditsProvider(pictureIds)), '');

  const reset = useEffectEvent(() => {
    for (const pictureId of pictureIds) {
      ref.notifier(generatedPictureProvider(pictureId)).updateToResetEdit();
    }
  });
  useEffect(
    () => () => {
      if (!context.mounted) reset();
    },
    [context],
  );
}
