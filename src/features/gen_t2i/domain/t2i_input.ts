import type { Character } from '@/features/character/domain/character';
import type { AiModel, Limits } from '@/features/gen_common/ai_model/domain/ai_model';
import { recommendedMiddle, withinLimits } from '@/features/gen_common/ai_model/domain/limits';
import { frontendValues } from '@/features/gen_common/domain/beauty_scope';
import type { GenerationImageSize } from '@/features/gen_common/domain/generation_image_size';
import { joinPrompts } from '@/features/gen_common/prompt/domain/join_prompts';
import { offeredSize } from './picture_sizes';
import type { T2iCharacterList } from './t2i_character_list';

/** The prompt for the whole picture, and in a two-shot those for the two characters. */
export interface T2iPrompts {
  readonly whole: string;
  readonly left: string;
  readonly right: string;
}

/** All settings of the text-to-image screen except for the AI model. */
export interface T2iInput {
  readonly characters: T2iCharacterList;
  /** Whether the picture has two characters, each with its own prompt. */
  readonly isTwoShot: boolean;
  readonly prompts: T2iPrompts;
  readonly negativePrompt: string;
  /** Whether the service adds its default negative prompts. */
  readonly isDefaultNegativePrompts: boolean;
  readonly imageSize: GenerationImageSize;
  readonly steps: number;
  readonly scale: number;
  /** On the slider's scale. */
  readonly beautyScope: number;
  /** The pictures whose style is transferred. */
  readonly styleImageUrls: readonly string[];
  readonly styleExtractionScale: number;
}

/** What is ordered: a character that was fetched again is still the same. */
export function orderedInput({ characters, ...settings }: T2iInput) {
  return { ...settings, characterIds: characters.slots?.map((slot) => slot?.characterId) };
}

export const mostStyleImages = 3;

/** The initial settings of the screen. */
export interface T2iInitialInput {
  readonly initialCharacters?: readonly (Character | undefined)[];
  readonly initialSize?: GenerationImageSize;
  readonly initialText?: string;
  readonly initialSteps?: number;
  readonly initialScale?: number;
  readonly initialBeautyScope?: number;
  readonly initialNegativePrompt?: string;
  readonly initialIsTwoShot?: boolean;
}

/**
 * The settings for another model: its recommended values, except that the initial settings are kept
 * if the model allows them.
 */
export function inputForModel(
  input: T2iInput,
  { stepLimits, scaleLimits, beautyScopeLimits, supportsCustomSize }: AiModel,
  initial: T2iInitialInput,
): T2iInput {
  const beautyScope = frontendValues(beautyScopeLimits);
  const middleOr = (kept: number | undefined, value: number, limits: Limits) =>
    kept === undefined ? Math.floor(recommendedMiddle(limits)) : withinLimits(value, limits);
  return {
    ...input,
    steps: middleOr(initial.initialSteps, input.steps, stepLimits),
    scale: middleOr(initial.initialScale, input.scale, scaleLimits),
    beautyScope:
      initial.initialBeautyScope === undefined
        ? beautyScope.recommendedMax
        : withinLimits(input.beautyScope, beautyScope),
    imageSize: offeredSize(input.imageSize, supportsCustomSize),
  };
}

/** Merges the prompts when the picture no longer has two characters. */
export function toSingle({ whole, left, right }: T2iPrompts): T2iPrompts {
  return { whole: joinPrompts(joinPrompts(whole, left), right), left: '', right: '' };
}

export function isCharacterEnough({ isTwoShot, characters }: T2iInput): boolean {
  return !isTwoShot || characters.selected.length === 2;
}
