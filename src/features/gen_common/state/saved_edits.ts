import { family, provider } from '@/state';
import { pictureOrUndefined } from '../domain/generate_picture_state';
import { generatedPictureProvider } from './generated_picture';

/** The files of these pictures' edits, as one text. Empty if none of them is edited. */
export const savedEditsProvider = family((pictureIds: readonly string[]) =>
  provider(
    (ref) =>
      pictureIds
        .map((pictureId) => {
          const state = ref.watch(generatedPictureProvider(pictureId));
          const picture = state && pictureOrUndefined(state);
          return picture?.isEdit ? picture.previewImageUrl : '';
        })
        .filter((file) => file !== '')
        .join(' '),
    { name: 'savedEditsProvider' },
  ),
);
