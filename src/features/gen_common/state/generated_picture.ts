import { family, Notifier, notifierProvider } from '@/state';
import {
  type GeneratePictureState,
  pictureOrUndefined,
  shouldWatchUpScaling,
  type UpScaleChoice,
} from '../domain/generate_picture_state';
import type { EditedPicture, GeneratedImage } from '../domain/generated_image';
import { historyFromGeneratedImage } from '../history/domain/generate_history';
import { generateHistoriesProvider } from '../history/state/generate_histories';

/**
 * The state of one picture, shared by everything that shows it. Undefined until the picture is
 * opened. Transitions that the current state doesn't allow are ignored.
 */
export class GeneratePictureStateNotifier extends Notifier<GeneratePictureState | undefined> {
  override build(): GeneratePictureState | undefined {
    return undefined;
  }

  /** Sets the state that the caller knows, unless the client already has a later one. */
  open(opening: GeneratePictureState): void {
    if (isFurther(opening, this.state)) this.state = opening;
  }

  /** The picture is finished. It is added to the history before the result is shown. */
  generated(picture: GeneratedImage): void {
    this.ref.notifier(generateHistoriesProvider).addToFirst(historyFromGeneratedImage(picture));
    this.state = { kind: 'generated', picture };
  }

  /** The service has accepted an upscale. It doesn't know of edits, so they are dropped. */
  startUpScaling(): void {
    if (this.state?.kind !== 'generated') return;
    const picture: GeneratedImage = {
      ...withoutEdit(this.state.picture),
      upScaleStatus: 'upScaleInProgress',
    };
    this.#followUpscale({ kind: 'upScaling', picture });
  }

  finishUpScaling(choice: UpScaleChoice): void {
    if (this.state === undefined || !shouldWatchUpScaling(this.state)) return;
    const picture: GeneratedImage = {
      ...this.state.picture,
      upScaleStatus: 'upScaleCompletedAndNotReplaced',
    };
    this.#followUpscale({ kind: 'selectUpScaleResult', picture, ...choice });
  }

  cancelUpScaling(): void {
    const picture = this.#pictureWith({ upScaleStatus: 'notUpScaled' });
    if (picture !== undefined) this.#followUpscale({ kind: 'generated', picture });
  }

  updateToUpScaledPicture(compressedImageUrl: string, fullSizeImageUrl: string): void {
    if (this.#picture === undefined) return;
    const picture: GeneratedImage = {
      ...withoutEdit(this.#picture),
      compressedImageUrl,
      previewImageUrl: fullSizeImageUrl,
      rawImageUrl: fullSizeImageUrl,
      upScaleStatus: 'upScaleCompletedAndReplaced',
    };
    this.#followUpscale({ kind: 'generated', picture });
  }

  updateToEditedPicture(edited: EditedPicture): void {
    const { rawCompressedImageUrl, compressedImageUrl } = this.#picture ?? {};
    this.#show({
      ...edited,
      isEdit: true,
      rawCompressedImageUrl: rawCompressedImageUrl ?? compressedImageUrl,
    });
  }

  /** Restores the picture from before its edits. */
  updateToResetEdit(): void {
    if (this.#picture?.isEdit) this.#show(withoutEdit(this.#picture));
  }

  /** The picture was published in this form. An edit is then no longer the user's only copy. */
  published({ previewImageUrl }: GeneratedImage): void {
    const picture = this.#picture;
    if (picture?.isEdit && picture.previewImageUrl === previewImageUrl)
      this.#show({ isEdit: false });
  }

  get #picture(): GeneratedImage | undefined {
    return this.state && pictureOrUndefined(this.state);
  }

  /**
   * Also updates the history: this state is disposed with its last card, and an outdated entry
   * would offer a second upscale.
   */
  #followUpscale(state: Exclude<GeneratePictureState, { kind: 'generating' }>): void {
    this.state = state;
    this.ref.notifier(generateHistoriesProvider).updateUpScaleStatus(withoutEdit(state.picture));
  }

  #show(changes: Partial<GeneratedImage>): void {
    const picture = this.#pictureWith(changes);
    if (picture !== undefined) this.state = { kind: 'generated', picture };
  }

  #pictureWith(changes: Partial<GeneratedImage>): GeneratedImage | undefined {
    return this.#picture && { ...this.#picture, ...changes };
  }
}

function withoutEdit(picture: GeneratedImage): GeneratedImage {
  if (!picture.isEdit) return picture;
  return {
    ...picture,
    isEdit: false,
    bytes: undefined,
    previewImageUrl: picture.rawImageUrl,
    compressedImageUrl: picture.rawCompressedImageUrl ?? picture.compressedImageUrl,
    rawCompressedImageUrl: undefined,
  };
}

export const generatedPictureProvider = family((_pictureId: string) =>
  notifierProvider(() => new GeneratePictureStateNotifier(), { name: 'generatedPictureProvider' }),
);

/** An older view of the picture must not reset a choice or result that the client already has. */
function isFurther(opening: GeneratePictureState, state: GeneratePictureState | undefined) {
  return state === undefined || (state.kind === 'generating' && opening.kind !== 'generating');
}
