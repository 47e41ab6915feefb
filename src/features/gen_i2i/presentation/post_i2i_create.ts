/*
 * Checks for maintenance, prepares the prompts and the source picture, and hands the finished
 * request to `generateImage`. The steps run one after another, and the first two can end the call
 * with a refusal instead of a request.
 */
import {
  type AcceptedGeneration,
  type GenerationPress,
  refused,
} from '@/features/gen_common/domain/generation_request';
import {
  negativePromptForRequest,
  promptForRequest,
} from '@/features/gen_common/prompt/presentation/process_and_translate_prompt';
import { generateImage } from '@/features/gen_common/state/generate_image';
import type { UploadedPicture } from '@/features/gen_common/upload/domain/upload_sizes';
import { resizeImageIfNecessaryAndUpload } from '@/features/gen_common/upload/presentation/resize_image_if_necessary_and_upload';
import { maintenanceCheck } from '@/features/out_of_service/presentation/maintenance_check';
import type { BuildContext } from '@/router';
import type { Result } from '@/shared/domain/result';
import type { Ref } from '@/state';
import type { I2iInput } from '../domain/i2i_input';

/** Requests a picture made from `source`. */
export async function postI2iCreate(
  context: BuildContext,
  ref: Ref,
  { hasTicket, aiModelId }: GenerationPress,
  input: I2iInput,
  source: UploadedPicture,
): Promise<Result<AcceptedGeneration>> {
  // Comes first, so that no prompt is processed and no picture uploaded when the check says no.
  if (!(await maintenanceCheck(context, ref, true))) return refused('unknown');
  const options = { modelId: aiModelId, checkNsfw: true };
  const prompt = await promptForRequest(context, ref, input.prompt, options);
  // An undefined prompt means that the text didn't pass, and the caller learns this as `nsfwText`.
  if (prompt === undefined) return refused('nsfwText');
  const negative = await negativePromptForRequest(context, ref, input.negativePrompt, aiModelId);
  // Runs after the prompt check, so a refused prompt costs no upload. The URL and the size both
  // come from this result, since the picture may have been resized for the model.
  const { url, size } = await resizeImageIfNecessaryAndUpload(context, ref, source, aiModelId);
  // The strength is cut to a whole number, so 72.9 is sent as 72. Translation counts as successful
  // only if it was for both prompts.
  return generateImage(ref, {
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
  });
}
