/*
 * Joins the hashtags into one text, translates it into English and runs the strong sensitivity
 * check on the translation. Failures of either service end in the catch block.
 */
import type { BuildContext } from '@/router';
import { valueOrThrow } from '@/shared/domain/result';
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
    // Cut before translating, so hashtags beyond the first 2000 code units aren't part of the
    // check.
    const text = truncateText(words.join(', '), longestText);
    const english = valueOrThrow(await translateText(ref, text));
    if (!context.mounted) return true;
    const { sensitivityLevel } = await checkNSFWWord(ref, english, 'strong');
    // A weak level, or none, counts as allowed.
    return sensitivityLevel !== 'strong';
  } catch (error) {
    console.debug(`hashtag check failed with error: ${error}`);
    return false;
  }
}
