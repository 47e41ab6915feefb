import type { GenerateType } from './generate_type';
import type { I2iType } from './i2i_type';
import type { ThemeInputData } from './theme_input_data';
import type { UpScaleStatus } from './up_scale_status';

/** One generated picture: what was asked for, and where the finished picture lives. */
export interface GeneratedImage {
  readonly pictureId: string;
  /** Full size, as shown now. All addresses are empty while the picture is being made. */
  readonly previewImageUrl: string;
  /** The small rendition that screens and thumbnails show. */
  readonly compressedImageUrl: string;
  /** Full size without edits: the base for upscaling and editing. */
  readonly rawImageUrl: string;
  /** The small rendition from before the edit, while the picture is edited. */
  readonly rawCompressedImageUrl?: string;
  readonly type: GenerateType;
  /** The last edit, as the editor hands it over. */
  readonly bytes?: Blob;
  readonly isEdit: boolean;
  readonly aiModelId: number;
  readonly scales?: number;
  readonly steps?: number;
  /** On the scale of the generation screens; known only from the history. */
  readonly beautyScope?: number;
  readonly width?: number;
  readonly height?: number;
  /** The prompts as typed, before translation. */
  readonly rawPrompt?: string;
  readonly rawNegativePrompt?: string;
  readonly upScaleStatus: UpScaleStatus;
  readonly strength?: number;
  readonly i2iType?: I2iType;
  readonly themeId?: string;
  readonly themeName?: string;
  readonly themeInputDataList?: readonly ThemeInputData[];
  readonly styleSourceImageUrls: readonly string[];
  readonly styleExtractionScale?: number;
}

/** The service marks the pictures of characters by a guidance scale of 1. */
export function isCharacterImage({ scales }: Pick<GeneratedImage, 'scales'>): boolean {
  return scales === 1;
}

/** What the editor has made of a picture. */
export interface EditedPicture {
  readonly bytes: Blob | undefined;
  readonly compressedImageUrl: string;
  readonly previewImageUrl: string;
}
