/*
 * Turns the settings of the screen into a generation request and sends it with generateImage. Both
 * exported functions go through the same order of steps: the maintenance check, the prompts, the
 * negative prompt, then sending. A failed check or a stopped prompt ends this early with a
 * refusal, and nothing is sent. The processed texts travel together with the raw ones the user
 * typed.
 */
import { sizeString } from '@/features/gen_common/domain/generation_image_size';
import {
  type AcceptedGeneration,
  type GenerationPress,
  refused,
} from '@/features/gen_common/domain/generation_request';
import type {
  CharacterPrompt,
  PictureGenerationMethod,
} from '@/features/gen_common/domain/picture_generation_method';
import {
  negativePromptForRequest,
  type ProcessedPrompt,
  promptForRequest,
} from '@/features/gen_common/prompt/presentation/process_and_translate_prompt';
import { generateImage } from '@/features/gen_common/state/generate_image';
import { maintenanceCheck } from '@/features/out_of_service/presentation/maintenance_check';
import type { BuildContext } from '@/router';
import type { Result } from '@/shared/domain/result';
import type { Ref } from '@/state';
import type { T2iInput } from '../domain/t2i_input';

/** Requests a picture with one character, or with none. */
export async function postT2iCreate(
  context: BuildContext,
  ref: Ref,
  { hasTicket, aiModelId }: GenerationPress,
  input: T2iInput,
): Promise<Result<AcceptedGeneration>> {
  // Comes before the prompts, so that the user isn't asked about words in a request that can't go
  // out.
  if (!(await maintenanceCheck(context, ref, true))) return refused('unknown');
  // If the user stops at this prompt, the array is empty and prompt is undefined.
  const [prompt] = await processPrompts(context, ref, aiModelId, [input.prompts.whole]);
  if (prompt === undefined) return refused('nsfwText');
  const negative = await negativePromptForRequest(context, ref, input.negativePrompt, aiModelId);
  // The translation counts as successful only if it was for both the prompt and the negative
  // prompt. Without a left character, characterId is undefined, and without style images their
  // URLs are joined to an empty string.
  return send(ref, {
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
  });
}

/** Requests a picture with two characters. */
export async function postT2iTwoShotCreate(
  context: BuildContext,
  ref: Ref,
  { hasTicket, aiModelId }: GenerationPress,
  input: T2iInput,
): Promise<Result<AcceptedGeneration>> {
  const { characters, prompts } = input;
  const { leftCharacter, rightCharacter } = characters;
  // A missing character rejects the promise instead of giving a refusal, so callers must make sure
  // that both slots are filled. The check also narrows the types for the character ids below.
  if (leftCharacter === undefined || rightCharacter === undefined) {
    throw new Error('A two-shot needs two characters');
  }
  if (!(await maintenanceCheck(context, ref, true))) return refused('unknown');
  // The order has to match the destructuring of the results in the next statement.
  const typed = [prompts.whole, prompts.left, prompts.right];
  const [whole, left, right] = await processPrompts(context, ref, aiModelId, typed);
  // If the user stops at the left prompt, only whole is there, and the request is refused. An
  // empty text doesn't count as a stop, since only undefined is tested.
  if (whole === undefined || left === undefined || right === undefined) return refused('nsfwText');
  const negative = await negativePromptForRequest(context, ref, input.negativePrompt, aiModelId);
  // The flag at this level covers the whole and the negative prompt, while each side carries its
  // own. The style images of the input are not passed on here.
  return send(ref, {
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
  });
}

/** Processes prompts one by one. If the user stops at a sensitive word, the rest is missing. */
async function processPrompts(
  context: BuildContext,
  ref: Ref,
  modelId: number,
  typed: readonly string[],
): Promise<readonly ProcessedPrompt[]> {
  const processed: ProcessedPrompt[] = [];
  for (const text of typed) {
    const prompt = await promptForRequest(context, ref, text, { modelId, checkNsfw: true });
    // Stopping here keeps the results a prefix of the typed texts, so their positions still match:
    // a stop at the second of three leaves one.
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
  return { characterId, prompt: text, rawPrompt, isTranslationSuccess };
}

function send(ref: Ref, method: PictureGenerationMethod): Promise<Result<AcceptedGeneration>> {
  return generateImage(ref, method);
}
