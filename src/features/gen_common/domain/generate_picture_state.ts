import type { GeneratedImage } from './generated_image';

/** The state of one picture, from the request to the finished and perhaps upscaled picture. */
export type GeneratePictureState =
  | { readonly kind: 'generating'; readonly pictureId: string }
  | { readonly kind: 'generated'; readonly picture: GeneratedImage }
  | { readonly kind: 'upScaling'; readonly picture: GeneratedImage }
  | SelectUpScaleResult;

/** The upscale is finished: the user chooses between it and the original. */
export interface SelectUpScaleResult extends UpScaleChoice {
  readonly kind: 'selectUpScaleResult';
  readonly picture: GeneratedImage;
}

export interface UpScaleChoice {
  readonly baseFullSizeImageUrl: string;
  readonly baseCompressedImageUrl: string;
  readonly upscaledFullSizeImageUrl: string;
  readonly upscaledCompressedImageUrl: string;
}

export function pictureIdOf(state: GeneratePictureState): string {
  return state.kind === 'generating' ? state.pictureId : state.picture.pictureId;
}

export function pictureOrUndefined(state: GeneratePictureState): GeneratedImage | undefined {
  return state.kind === 'generating' ? undefined : state.picture;
}

/** Whether an upscale was requested that the client has not found in the storage yet. */
export function shouldWatchUpScaling(
  state: GeneratePictureState,
): state is Extract<GeneratePictureState, { kind: 'generated' | 'upScaling' }> {
  if (state.kind !== 'generated') return state.kind === 'upScaling';
  const { upScaleStatus } = state.picture;
  return (
    upScaleStatus === 'upScaleInProgress' || upScaleStatus === 'upScaleCompletedAndNotReplaced'
  );
}

/** The initial state for a picture opened from the history, finished or not. */
export function openingState(picture: GeneratedImage): GeneratePictureState {
  return picture.previewImageUrl === ''
    ? { kind: 'generating', pictureId: picture.pictureId }
    : { kind: 'generated', picture };
}
