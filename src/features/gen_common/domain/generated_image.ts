import type { GenerateType } from './generate_type';
import type { I2iType } from './i2i_type';
import type { ThemeInputData } from './theme_input_data';
import type { UpScaleStatus } from './up_scale_status';

/** One generated picture: its settings, and the addresses of its files. */
export interface GeneratedImage {
  readonly pictureId: string;
  /** Full size, with edits. All addresses are empty while the picture is being made. */
  readonly previewImageUrl: string;
  /** The small version, for screens and thumbnails. */
  readonly compressedImageUrl: string;
  /** Full size without edits: the source for upscaling and editing. */
  readonly rawImageUrl: string;
  /** The small version from before the edit; absent without an edit. */
  readonly rawCompressedImageUrl?: string;
  readonly type: GenerateType;
  /** The last edit, as the editor returned it. */
  readonly bytes?: Blob;
  readonly isEdit: boolean;
  readonly aiModelId: number;
  readonly scales?: number;
  readonly steps?: number;
  /** On the scale of the slider; known only from the history. */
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
}

/** Pictures of characters are marked by a guidance scale of 1. */
export function isCharacterImage({ scales }: Pick<GeneratedImage, 'scales'>): boolean {
  return scales === 1;
}

/** A picture as the editor has saved it. */
export interface EditedPicture {
  readonly bytes: Blob | undefined;
  readonly compressedImageUrl: string;
  readonly previewImageUrl: string;
}
