/*
 * Joins a history entry with the separately watched state of its picture, so that a card shows the
 * newer of the two and asks for the picture while it has none to show.
 */
import { useWatch } from '@/state/react';
import type { GeneratedImage } from '../../domain/generated_image';
import { useWaitForPicture } from '../../presentation/use_generated_picture';
import { generatedPictureProvider } from '../../state/generated_picture';
import type { GenerateHistory } from '../domain/generate_history';
import { pictureOfEntry } from '../domain/history_card';

const interval = 10_000;

/** The picture of an entry. Polls for it while it is being made. */
export function useHistoryPicture(entry: GenerateHistory): GeneratedImage {
  const state = useWatch(generatedPictureProvider(entry.pictureId));
  const picture = pictureOfEntry(entry, state);
  // An empty preview address counts as unfinished; the interval is ten seconds.
  useWaitForPicture(picture, picture.previewImageUrl === '', interval);
  return picture;
}
