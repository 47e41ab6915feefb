import { charactersProvider } from '@/features/character/state/characters';
import type { BuildContext } from '@/router';
import { I2iGenerateRoute, T2iGenerateRoute } from '@/router/routes';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import type { Ref } from '@/state';
import type { GenerateType } from '../domain/generate_type';
import { getNegativePrompt } from '../prompt/data/negative_prompt';
import { hashtagProvider } from '../state/post_hashtag';
import { negativePromptProvider, promptProvider } from '../state/prompt_state';
import { selectedCharacterProvider } from '../state/selected_character';

interface Options {
  readonly hashtag?: string;
  /** Starts from the picture of the user's first post. */
  readonly shouldSetI2iSrc?: boolean;
}

/** Opens a generation screen with nothing left over from the last picture. Themes open their own. */
export async function startGenerateSettings(
  context: BuildContext,
  ref: Ref,
  type: GenerateType,
  { hashtag = '', shouldSetI2iSrc = false }: Options = {},
): Promise<void> {
  ref.notifier(promptProvider).set('');
  // The screen that opens shares what is asked for here.
  const releaseCharacters = ref.listen(charactersProvider, () => {});
  try {
    selectFirstCharacter(ref);
    ref.notifier(hashtagProvider).set(hashtag);
    if (type === 't2i') {
      ref.notifier(negativePromptProvider).set(getNegativePrompt(ref));
      await context.router.push(T2iGenerateRoute());
    }
    if (type === 'i2i') {
      const i2iSrc = GeneratePrefsDataSource.firstPostUrl(ref);
      await context.router.push(I2iGenerateRoute(shouldSetI2iSrc ? { i2iSrc } : {}));
    }
  } finally {
    releaseCharacters();
  }
}

/** Opens the text-to-image screen with the prompt and the model of a post. */
export async function navigateToGenerateScreenWithWord(
  context: BuildContext,
  ref: Ref,
  prompt: string,
  aiModelId: number,
): Promise<void> {
  ref.notifier(promptProvider).set(prompt);
  ref.notifier(negativePromptProvider).set(getNegativePrompt(ref));
  selectFirstCharacter(ref);
  await context.router.push(
    T2iGenerateRoute({ showBottomTab: false, initialText: prompt, initialAiModelId: aiModelId }),
  );
}

function selectFirstCharacter(ref: Ref): void {
  const [first] = ref.read(charactersProvider).characters;
  const selected = ref.notifier(selectedCharacterProvider);
  if (first === undefined) selected.setNoCharacter();
  else selected.setOriginalCharacter(first.characterId);
}
