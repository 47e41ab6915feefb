import { useEffect, useEffectEvent } from 'react';
import { useProviderRef } from '@/state/react';
import {
  type GeneratePictureState,
  shouldWatchUpScaling,
} from '../../domain/generate_picture_state';
import type { GeneratedImage } from '../../domain/generated_image';
import { watchUpscale } from '../state/watch_upscale';

/** Polls for the upscale of a picture that a screen or a card shows, while one is pending. */
export function useUpscaleWatcher(state: GeneratePictureState, interval: number): void {
  const ref = useProviderRef();
  const picture: GeneratedImage | undefined = shouldWatchUpScaling(state)
    ? state.picture
    : undefined;
  const watch = useEffectEvent(() => picture && watchUpscale(ref, picture, interval));
  const pictureId = picture?.pictureId;
  useEffect(() => (pictureId === undefined ? undefined : watch()), [pictureId]);
}
