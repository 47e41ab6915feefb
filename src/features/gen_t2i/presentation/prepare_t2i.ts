/*
 * Builds the order of a picture from the settings of the screen and leaves the sending to the
 * caller. The typed prompts are processed first, then the negative prompt, and the results are put
 * together with the copied settings. If the user stops at a prompt, the result is undefined and
 * there is no order. No maintenance check happens here.
 */
import { sizeString } from '@/features/gen_common/domain/generation_image_size';
import type { GenerationPress } from '@/features/gen_common/domain/generation_request';
import type {
  CharacterPrompt,
  PictureGenerationMethod,
} from '@/features/gen_common/domain/picture_generation_method';
import {
  negativePromptForRequest,
  type ProcessedPrompt,
  promptForRequest,
} from '@/features/gen_common/prompt/presentation/process_and_translate_prompt';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';
import type { T2iInput } from '../domain/t2i_input';

/** The order of a picture with one character, or with none. */
export async function prepareT2i(
  context: BuildContext,
  ref: Ref,
  { hasTicket, aiModelId }: GenerationPress,
  input: T2iInput,
): Promise<PictureGenerationMethod | undefined> {
  const [prompt] = await processPrompts(context, ref, aiModelId, [input.prompts.whole]);
  // Returns before the negative prompt is processed, so a stopped order asks nothing more of the
  // user.
  if (prompt === undefined) return undefined;
  const negative = await negativePromptForRequest(context, ref, input.negativePrompt, aiModelId);
  // Steps, scale and beauty scope are copied as they are on the screen, without conversion. The
  // size becomes one string here, whereas a two-shot gives its width and height separately.
  return {
    kind: 't2i',
    aiModelId,
    hasTicket,
    steps: input.steps,
    scale: input.scale,
    beautyScope: input.beautyScope,
    size: sizeString(input.imageSize),
    characterId: input.characters.leftCharacter?.characterId,
    prompt: prompt.text,
    rawText: input.prompts.whole,
    negativePrompt: negative.text,
    rawNegativePrompt: input.negativePrompt,
    isDefaultNegativePrompts: input.isDefaultNegativePrompts,
    isTranslationSuccess: prompt.isTranslationSuccess && negative.isTranslationSuccess,
    styleTransferSourceImageUrls: input.styleImageUrls.join(','),
    styleTransferScale: input.styleExtractionScale,
  };
}

/** The order of a picture with two characters. */
export async function prepareTwoShot(
  context: BuildContext,
  ref: Ref,
  { hasTicket, aiModelId }: GenerationPress,
  input: T2iInput,
): Promise<PictureGenerationMethod | undefined> {
  const { characters, prompts } = input;
  const { leftCharacter, rightCharacter } = characters;
  // Throws rather than returning undefined, which is kept for a stop by the user. Callers have to
  // check beforehand that both characters are chosen.
  if (leftCharacter === undefined || rightCharacter === undefined) {
    throw new Error('A two-shot needs two characters');
  }
  // Whole, left, right: the results are taken apart by position, so both lines must change
  // together.
  const typed = [prompts.whole, prompts.left, prompts.right];
  const [whole, left, right] = await processPrompts(context, ref, aiModelId, typed);
  // One stopped prompt is enough to drop the order, even if the ones before it were processed.
  if (whole === undefined || left === undefined || right === undefined) return undefined;
  const negative = await negativePromptForRequest(context, ref, input.negativePrompt, aiModelId);
  // A failed translation of one side shows only in that side's own flag, not in the one for the
  // whole order.
  return {
    kind: 't2iMulti',
    aiModelId,
    hasTicket,
    steps: input.steps,
    scale: input.scale,
    beautyScope: input.beautyScope,
    width: input.imageSize.width,
    height: input.imageSize.height,
    wholePrompt: whole.text,
    rawWholePrompt: prompts.whole,
    negativePrompt: negative.text,
    rawNegativePrompt: input.negativePrompt,
    isDefaultNegativePrompts: input.isDefaultNegativePrompts,
    isTranslationSuccess: whole.isTranslationSuccess && negative.isTranslationSuccess,
    left: characterPrompt(leftCharacter.characterId, left, prompts.left),
    right: characterPrompt(rightCharacter.characterId, right, prompts.right),
  };
}

/** Processes prompts one by one. If the user stops at a sensitive word, the rest is missing. */
async function processPrompts(
  context: BuildContext,
  ref: Ref,
  modelId: number,
  typed: readonly string[],
): Promise<readonly ProcessedPrompt[]> {
  const processed: ProcessedPrompt[] = [];
  // Each prompt is awaited before the next one starts, so the user deals with one text at a time
  // and a stop spares the rest.
  for (const text of typed) {
    const prompt = await promptForRequest(context, ref, text, { modelId, checkNsfw: true });
    if (prompt === undefined) break;
    processed.push(prompt);
  }
  return processed;
}

function characterPrompt(
  characterId: number,
  { text, isTranslationSuccess }: ProcessedPrompt,
  rawPrompt: string,
): CharacterPrompt {
  // Keeps the typed text next to the processed one, such as 猫 next to cat.
  return { characterId, prompt: text, rawPrompt, isTranslationSuccess };
}
