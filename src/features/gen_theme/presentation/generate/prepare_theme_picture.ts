/*
 * Turns the pressed generate button and the state of the theme screen into the description of the
 * picture to make. The typed answers are translated first, one after another. The result then
 * carries the answers twice, as JSON of the translated texts and as JSON of what the user typed.
 * If a translation yields undefined, the whole preparation does too.
 */
import type { GenerationPress } from '@/features/gen_common/domain/generation_request';
import type { PictureGenerationMethod } from '@/features/gen_common/domain/picture_generation_method';
import type { SelectedCharacterInfo } from '@/features/gen_common/domain/selected_character_info';
import type { ThemeInputData } from '@/features/gen_common/domain/theme_input_data';
import { wholePromptForRequest } from '@/features/gen_common/prompt/presentation/process_and_translate_prompt';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';
import { buildThemeJson } from '../../data/theme_requests';

/** The state of the screen when the button is pressed. */
export interface ThemeInput {
  readonly themeId: string;
  readonly answered: readonly ThemeInputData[];
  readonly character: SelectedCharacterInfo;
  readonly beautyScope: number;
}

export async function prepareThemePicture(
  context: BuildContext,
  ref: Ref,
  { hasTicket, aiModelId }: GenerationPress,
  { themeId, answered, character, beautyScope }: ThemeInput,
): Promise<PictureGenerationMethod | undefined> {
  const english = await translateAnswers(context, ref, aiModelId, answered);
  if (english === undefined) return undefined;
  return {
    kind: 'theme',
    themeId,
    aiModelId,
    hasTicket,
    avatar: character.characterType,
    characterId: character.characterId,
    jsonString: buildThemeJson(english.answered),
    rawJsonString: buildThemeJson(answered),
    beautyScope,
    isTranslationSuccess: english.isTranslationSuccess,
  };
}

/** Translates the texts one by one; undefined if the user stops at a sensitive word. */
async function translateAnswers(
  context: BuildContext,
  ref: Ref,
  modelId: number,
  typed: readonly ThemeInputData[],
) {
  const answered: ThemeInputData[] = [];
  let isTranslationSuccess = true;
  for (const question of typed) {
    // An answer that is not a string, such as the index of a chosen option, has no text to
    // translate and keeps its place in the list unchanged.
    if (typeof question.answerInput !== 'string') {
      answered.push(question);
      continue;
    }
    const prompt = await wholePromptForRequest(context, ref, question.answerInput, {
      modelId,
      checkNsfw: true,
    });
    // One stopped text drops the answers translated so far, so no half-translated list leaves this
    // function.
    if (prompt === undefined) return undefined;
    answered.push({ ...question, answerInput: prompt.text });
    // One failed translation makes the flag false for good, but the later texts are still
    // translated because the await stands before this line.
    isTranslationSuccess &&= prompt.isTranslationSuccess;
  }
  return { answered, isTranslationSuccess };
}
