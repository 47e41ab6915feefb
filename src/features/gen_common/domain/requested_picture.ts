/*
 * Builds the record that stands for a picture between the order and its completion.
 * requestedPicture sets what all kinds share, then settingsOf adds only the settings that belong
 * to the kind ordered. The result has the same shape as a finished picture, so later code can
 * replace the addresses and keep the rest.
 */
import type { GenerateType } from './generate_type';
import type { GeneratedImage } from './generated_image';
import type { GenerationImageSize } from './generation_image_size';
import type { I2iType } from './i2i_type';
import type { ThemeInputData } from './theme_input_data';

/** The settings of a request that are shown with its result. */
export interface GenerationSettings {
  /** The prompts as typed. */
  readonly rawPrompt?: string;
  readonly negativePrompt?: string;
  readonly imageSize?: GenerationImageSize;
  readonly steps?: number;
  readonly scale?: number;
  readonly beautyScope?: number;
  readonly strength?: number;
  readonly i2iType?: I2iType;
  readonly themeId?: string;
  readonly themeName?: string;
  readonly themeInputDataList?: readonly ThemeInputData[];
}

interface Requested extends GenerationSettings {
  readonly aiModelId: number;
}

/** The record of a picture that the service has accepted but not finished. */
export function requestedPicture(
  pictureId: string,
  type: GenerateType,
  requested: Requested,
): GeneratedImage {
  // The empty preview address marks the picture as unfinished: openingState tests for it. The
  // settings are spread last, so a theme's own name replaces the empty `themeName`, which stays
  // for the other kinds.
  return {
    pictureId,
    previewImageUrl: '',
    compressedImageUrl: '',
    rawImageUrl: '',
    type,
    isEdit: false,
    aiModelId: requested.aiModelId,
    upScaleStatus: 'notUpScaled',
    themeName: '',
    ...settingsOf(type, requested),
  };
}

/**
 * Settings of another kind are dropped even if the caller passes them. Two fields change their
 * names on the way: `negativePrompt` becomes `rawNegativePrompt`, and `scale` becomes `scales`.
 */
function settingsOf(type: GenerateType, requested: Requested): Partial<GeneratedImage> {
  const { rawPrompt, negativePrompt: rawNegativePrompt } = requested;
  // There is no default case: under strict null checks, a new GenerateType without a case here
  // fails to compile.
  switch (type) {
    case 't2i':
      return {
        rawPrompt,
        rawNegativePrompt,
        steps: requested.steps,
        scales: requested.scale,
        beautyScope: requested.beautyScope,
        width: requested.imageSize?.width,
        height: requested.imageSize?.height,
      };
    case 'i2i': {
      const { strength, i2iType } = requested;
      // The size isn't carried over for this kind, so `width` and `height` stay absent even if
      // `imageSize` was given.
      return { rawPrompt, rawNegativePrompt, strength, i2iType };
    }
    case 'theme': {
      const { themeId, themeName, themeInputDataList } = requested;
      return { themeId, themeName, themeInputDataList };
    }
  }
}
