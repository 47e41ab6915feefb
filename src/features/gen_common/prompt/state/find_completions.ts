import type { Ref } from '@/state';
import { predictWordRepositoryProvider } from '../data/predict_word_repository';
import { wordListProvider } from '../data/word_list';
import { type AutocompleteOption, completionsOf } from '../domain/autocomplete_option';

/** The service's completions of a word, as it sorts them; without the service, the shipped ones. */
export async function findCompletions(
  ref: Ref,
  word: string,
): Promise<readonly AutocompleteOption[]> {
  const result = await ref.read(predictWordRepositoryProvider).getPredictWords(word);
  return result.ok ? result.value : completionsOf(await ref.future(wordListProvider), word);
}
