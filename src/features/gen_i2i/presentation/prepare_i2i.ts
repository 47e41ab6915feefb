/*
 * Turns a press on the generate button, the settings and a ready source picture into a complete
 * order, which it returns without sending it. The prompts are processed first and the picture is
 * fitted to the model last.
 */
import type { GenerationPress } from '@/features/gen_common/domain/generation_request';
import type { PictureGenerationMethod } from '@/features/gen_common/domain/picture_generation_method';
import {
  negativePromptForRequest,
  promptForRequest,
} from '@/features/gen_common/prompt/presentation/process_and_translate_prompt';
import type { UploadedPicture } from '@/features/gen_common/upload/domain/upload_sizes';
import { resizeImageIfNecessaryAndUpload } from '@/features/gen_common/upload/presentation/resize_image_if_necessary_and_upload';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';
import type { I2iInput } from '../domain/i2i_input';

/** The order of a picture made from `source`. */
export async function prepareI2i(
  context: BuildContext,
  ref: Ref,
  { hasTicket, aiModelId }: GenerationPress,
  input: I2iInput,
  source: UploadedPicture,
): Promise<PictureGenerationMethod | undefined> {
  const options = { modelId: aiModelId, checkNsfw: true };
  const prompt = await promptForRequest(context, ref, input.prompt, options);
  // Undefined tells the caller that there is no order because the prompt was turned down.
  // Returning here also skips the upload below.
  if (prompt === undefined) return undefined;
  const negative = await negativePromptForRequest(context, ref, input.negativePrompt, aiModelId);
  const { url, size } = await resizeImageIfNecessaryAndUpload(context, ref, source, aiModelId);
  // Both the processed texts and the texts as typed are kept: `prompt` and `negativePrompt` hold
  // the former, `rawCharacter` and `rawNegativePrompt` the latter. The strength is rounded down,
  // for example from 89.6 to 89.
  return {
    kind: 'i2i',
    aiModelId,
    hasTicket,
    s3: url,
    imageSize: size,
    strength: Math.floor(input.strength),
    characterId: input.character?.characterId,
    prompt: prompt.text,
    rawCharacter: input.prompt,
    negativePrompt: negative.text,
    rawNegativePrompt: input.negativePrompt,
    isDefaultNegativePrompts: input.isDefaultNegativePrompts,
    isTranslationSuccess: prompt.isTranslationSuccess && negative.isTranslationSuccess,
  };
}
