import { provider } from '@/state';
import { pictureOrUndefined } from '../../domain/generate_picture_state';
import { generatedPictureProvider } from '../../state/generated_picture';
import { generateHistoriesProvider } from './generate_histories';

/** The ids of the edited pictures in the history. The service's list doesn't include edits. */
export const editedEntriesProvider = provider(
  (ref) =>
    ref
      .watch(generateHistoriesProvider)
      .items.map(({ pictureId }) => pictureId)
      .filter((pictureId) => {
        const state = ref.watch(generatedPictureProvider(pictureId));
        return state !== undefined && pictureOrUndefined(state)?.isEdit;
      }),
  { name: 'editedEntriesProvider' },
);
