import type { Character } from '@/features/character/domain/character';
import { type I2iType, isControlNet } from '@/features/gen_common/domain/i2i_type';
import type { UploadedPicture } from '@/features/gen_common/upload/domain/upload_sizes';

/** How far the picture is that one type sends. */
export type Derived =
  | { readonly kind: 'preprocessing' }
  | { readonly kind: 'failed' }
  | { readonly kind: 'ready'; readonly url: string };

/** The user's picture. What is made of it belongs to it, and goes with it. */
interface BaseImage extends UploadedPicture {
  /** The source copy for the plain type, the edges and the depth for the others. */
  readonly derived: Readonly<Partial<Record<I2iType, Derived>>>;
}

/** Everything that the image-to-image screen lets the user choose, but the AI model. */
export interface I2iInput {
  readonly character: Character | undefined;
  readonly i2iType: I2iType;
  readonly baseImage: BaseImage | undefined;
  /** What the screen was opened with. It is shown until the user uploads a picture, never sent. */
  readonly suggestedUrl: string | undefined;
  /** How far the new picture may move away from the base. */
  readonly strength: number;
  /** Shown and recorded for the edges and the depth; the service is not told. */
  readonly conditioningScale: number;
  readonly prompt: string;
  readonly negativePrompt: string;
  /** Whether the service adds its own exceptions. */
  readonly isDefaultNegativePrompts: boolean;
  readonly displayImageMode: 'baseImage' | 'processedImage';
}

/** What the screen can be opened with. */
export interface I2iInitialInput {
  readonly i2iSrc?: string;
  readonly initialI2iType?: I2iType;
  readonly initialStrength?: number;
  readonly initialConditioningScale?: number;
  readonly initialPrompt?: string;
  readonly initialNegativePrompt?: string;
}

export type I2iPrepareStatus =
  | { readonly kind: 'requireUploadBaseImage' | 'preprocessing' | 'failed' }
  | { readonly kind: 'ready'; readonly generationSourceImage: UploadedPicture };

/** Whether a request can be sent. Its size is the base picture's, whichever picture it names. */
export function prepareGenerationStatus({ baseImage, i2iType }: I2iInput): I2iPrepareStatus {
  if (baseImage === undefined) return { kind: 'requireUploadBaseImage' };
  const derived = baseImage.derived[i2iType] ?? { kind: 'preprocessing' };
  if (derived.kind !== 'ready') return derived;
  return { kind: 'ready', generationSourceImage: { url: derived.url, size: baseImage.size } };
}

/** The picture that the screen shows. */
export function displayImageUrl(input: I2iInput): string | undefined {
  const { baseImage, i2iType, displayImageMode, suggestedUrl } = input;
  if (isControlNet(i2iType) && displayImageMode === 'processedImage') {
    return urlOf(baseImage?.derived[i2iType]);
  }
  return urlOf(baseImage?.derived.normal) ?? baseImage?.url ?? suggestedUrl;
}

function urlOf(derived: Derived | undefined): string | undefined {
  return derived?.kind === 'ready' ? derived.url : undefined;
}
