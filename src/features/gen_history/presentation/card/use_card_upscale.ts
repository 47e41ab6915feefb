import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { openingState } from '@/features/gen_common/domain/generate_picture_state';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { generatedPictureProvider } from '@/features/gen_common/state/generated_picture';
import { useUpscaleWatcher } from '@/features/gen_common/upscale/presentation/use_upscale_watcher';
import { useKeep, useWatch } from '@/state/react';

const interval = 12_000;

/** Polls for a picture's upscale. Returns its small version until the user has chosen. */
export function useCardUpscale(picture: GeneratedImage): string | undefined {
  // Keeps the balance loaded: an upscale without the dialog does nothing until it is known.
  useKeep(asyncDiamondProvider);
  const state = useWatch(generatedPictureProvider(picture.pictureId)) ?? openingState(picture);
  useUpscaleWatcher(state, interval);
  return state.kind === 'selectUpScaleResult' ? state.upscaledCompressedImageUrl : undefined;
}
