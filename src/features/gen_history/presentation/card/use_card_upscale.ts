import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { openingState } from '@/features/gen_common/domain/generate_picture_state';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { generatedPictureProvider } from '@/features/gen_common/state/generated_picture';
import { useUpscaleWatcher } from '@/features/gen_common/upscale/presentation/use_upscale_watcher';
import { useKeep, useWatch } from '@/state/react';

const interval = 12_000;

/** Follows a picture's upscale, and gives its small rendition while the user has yet to choose. */
export function useCardUpscale(picture: GeneratedImage): string | undefined {
  // Without the balance, a press that skips the offer does nothing.
  useKeep(asyncDiamondProvider);
  const state = useWatch(generatedPictureProvider(picture.pictureId)) ?? openingState(picture);
  useUpscaleWatcher(state, interval);
  return state.kind === 'selectUpScaleResult' ? state.upscaledCompressedImageUrl : undefined;
}
