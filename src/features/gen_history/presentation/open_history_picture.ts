/*
 * Opens the preview page for a picture of the history, for the cards and the grid alike.
 */
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { openingState } from '@/features/gen_common/domain/generate_picture_state';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import type { BuildContext } from '@/router';
import { PreviewPictureRoute } from '@/router/routes';
import type { Ref } from '@/state';

export function openHistoryPicture(context: BuildContext, ref: Ref, picture: GeneratedImage): void {
  // Drops the loaded balance before the page opens, so that it is loaded again instead of showing
  // an old amount.
  ref.invalidate(asyncDiamondProvider);
  // The page starts in the state derived from the picture, and `isHistory` marks where it came
  // from.
  const route = PreviewPictureRoute({
    dto: picture,
    initialState: openingState(picture),
    isHistory: true,
    sourceRouteName: undefined,
  });
  void context.push(route);
}
