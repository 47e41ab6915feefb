import { charactersProvider } from '@/features/character/state/characters';
import type { BuildContext } from '@/router';
import { I2iGenerateRoute, T2iGenerateRoute } from '@/router/routes';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import type { Ref } from '@/state';
import type { GenerateType } from '../domain/generate_type';
import { hashtagProvider } from '../state/post_hashtag';

interface Options {
  readonly hashtag?: string;
  /** Uses the picture of the user's first post as the source. */
  readonly shouldSetI2iSrc?: boolean;
}

/** Opens a generation screen with all settings reset. Themes open their own screen. */
export async function startGenerateSettings(
  context: BuildContext,
  ref: Ref,
  type: GenerateType,
  { hashtag = '', shouldSetI2iSrc = false }: Options = {},
): Promise<void> {
  // Loaded in parallel with the screen, which selects the first of them.
  const releaseCharacters = ref.listen(charactersProvider, () => {});
  try {
    ref.notifier(hashtagProvider).set(hashtag);
    if (type === 't2i') await context.push(T2iGenerateRoute());
    if (type === 'i2i') {
      const i2iSrc = GeneratePrefsDataSource.firstPostUrl(ref);
      await context.push(I2iGenerateRoute(shouldSetI2iSrc ? { i2iSrc } : {}));
    }
  } finally {
    releaseCharacters();
  }
}

/** Opens the text-to-image screen with the prompt of a post. */
export async function navigateToGenerateScreenWithWord(
  context: BuildContext,
  prompt: string,
): Promise<void> {
  await context.push(T2iGenerateRoute({ initialText: prompt }));
}
