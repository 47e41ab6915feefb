import { provider } from '@/state';
import { pictureOrUndefined } from '../../domain/generate_picture_state';
import { generatedPictureProvider } from '../../state/generated_picture';
import { generateHistoriesProvider } from './generate_histories';

/** The ids of the history's edited pictures. The service's list knows nothing of edits. */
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
