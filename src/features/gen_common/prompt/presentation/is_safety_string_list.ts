import type { BuildContext } from '@/router';
import type { Ref } from '@/state';
import { translateText } from '../data/translate_text';
import { checkNSFWWord } from '../domain/check_nsfw_word';
import { truncateText } from '../domain/truncate_text';

const longestText = 2000;

/** Whether a post's hashtags are allowed. False if they can't be checked. */
export async function isSafetyStringList(
  context: BuildContext,
  ref: Ref,
  words: readonly string[],
): Promise<boolean> {
  try {
    const translation = await translateText(ref, truncateText(words.join(', '), longestText));
    if (!translation.ok) throw translation.error;
    if (!context.mounted) return true;
    const { sensitivityLevel } = await checkNSFWWord(ref, translation.value, 'strong');
    return sensitivityLevel !== 'strong';
  } catch (error) {
    console.debug(`hashtag check failed with error: ${error}`);
    return false;
  }
}
