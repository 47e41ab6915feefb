import { useEffect, useLayoutEffect } from 'react';
import { useProviderRef, useWatch } from '@/state/react';
import { type GeneratePictureState, pictureIdOf } from '../domain/generate_picture_state';
import type { GeneratedImage } from '../domain/generated_image';
import { generatedPictureProvider } from '../state/generated_picture';
import { pictureWaitsProvider, screenInterval } from '../state/picture_waits';

/** Opens a picture, and subscribes to its shared state while the screen shows it. */
export function useGeneratedPicture(opening: GeneratePictureState): GeneratePictureState {
  const ref = useProviderRef();
  const provider = generatedPictureProvider(pictureIdOf(opening));
  const state = useWatch(provider);
  useLayoutEffect(() => ref.notifier(provider).open(opening), [ref, provider, opening]);
  return state ?? opening;
}

/** Polls for an unfinished picture: often, unless the screen shows more than the wait. */
export function useWaitForPicture(
  picture: GeneratedImage,
  isUnfinished: boolean,
  interval = screenInterval,
): void {
  const ref = useProviderRef();
  useEffect(() => {
    if (isUnfinished) return ref.read(pictureWaitsProvider).join(picture, interval);
  }, [ref, picture, isUnfinished, interval]);
}
