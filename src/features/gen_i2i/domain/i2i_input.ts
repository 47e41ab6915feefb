import type { Character } from '@/features/character/domain/character';
import { type I2iType, isControlNet } from '@/features/gen_common/domain/i2i_type';
import type { UploadedPicture } from '@/features/gen_common/upload/domain/upload_sizes';

/** The derived picture that one type sends. Until it is ready, `url` is only shown, not sent. */
export type Derived =
  | { readonly kind: 'preprocessing' | 'failed'; readonly url?: string | undefined }
  | { readonly kind: 'ready'; readonly url: string };

/** The user's picture, with the pictures derived from it. */
interface BaseImage extends UploadedPicture {
  /** The source copy for `normal`, the edges and the depth map for the other types. */
  readonly derived: Readonly<Partial<Record<I2iType, Derived>>>;
}

/** All settings of the image-to-image screen except for the AI model. */
export interface I2iInput {
  readonly character: Character | undefined;
  readonly i2iType: I2iType;
  readonly baseImage: BaseImage | undefined;
  /** The picture that the screen was opened with. Shown until the user uploads one, never sent. */
  readonly suggestedUrl: string | undefined;
  /** How much the new picture may differ from the base. */
  readonly strength: number;
  /** Only shown and stored, for edges and depth; it isn't sent to the service. */
  readonly conditioningScale: number;
  readonly prompt: string;
  readonly negativePrompt: string;
  /** Whether the service adds its default negative prompts. */
  readonly isDefaultNegativePrompts: boolean;
  readonly displayImageMode: 'baseImage' | 'processedImage';
}

/** The initial settings of the screen. */
export interface I2iInitialInput {
  readonly i2iSrc?: string;
  readonly initialI2iType?: I2iType;
  readonly initialStrength?: number;
  readonly initialConditioningScale?: number;
  readonly initialPrompt?: string;
  readonly initialNegativePrompt?: string;
}

/** What the user has chosen, apart from what is only shown or derived. */
export function chosenInput({ baseImage, character, ...settings }: I2iInput) {
  const { suggestedUrl, displayImageMode, ...chosen } = settings;
  return { ...chosen, pictureUrl: baseImage?.url, characterId: character?.characterId };
}

export type I2iPrepareStatus =
  | { readonly kind: 'requireUploadBaseImage' | 'preprocessing' | 'failed' }
  | { readonly kind: 'ready'; readonly generationSourceImage: UploadedPicture };

/** Whether a request can be sent. The size is always that of the base picture. */
export function prepareGenerationStatus({ baseImage, i2iType }: I2iInput): I2iPrepareStatus {
  if (baseImage === undefined) return { kind: 'requireUploadBaseImage' };
  const { kind, url } = baseImage.derived[i2iType] ?? { kind: 'preprocessing' };
  if (kind !== 'ready') return { kind };
  return { kind, generationSourceImage: { url, size: baseImage.size } };
}

/** The picture that the screen shows. */
export function displayImageUrl(input: I2iInput): string | undefined {
  const { baseImage, i2iType, displayImageMode, suggestedUrl } = input;
  if (isControlNet(i2iType) && displayImageMode === 'processedImage') {
    return baseImage?.derived[i2iType]?.url;
  }
  return baseImage?.derived.normal?.url ?? baseImage?.url ?? suggestedUrl;
}
