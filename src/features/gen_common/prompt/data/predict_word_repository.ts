/*
 * Fetches completions for a word over HTTP and maps each JSON entry to an AutocompleteOption. The
 * provider builds the repository from the watched HTTP client, so callers obtain it through their
 * ref.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { type JsonMap, jsonMap, numberAt, textAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { AutocompleteOption } from '../domain/autocomplete_option';

class PredictWordRepository {
  constructor(private readonly client: AppHttpClient) {}

  /** Completions of a word, best first. */
  getPredictWords(word: string): Promise<Result<readonly AutocompleteOption[]>> {
    return resultOf(async () => {
      // Encoding keeps characters such as & and # inside the parameter: "a&b" is sent as "a%26b".
      const path = `predict-word?text=${encodeURIComponent(word)}`;
      const options = await this.client.get(path, { returnList: true });
      // Mapping keeps the order of the answer; nothing is sorted by frequency here.
      return options.map((option) => readAutocompleteOption(jsonMap(option)));
    });
  }
}

export const predictWordRepositoryProvider = provider(
  (ref) => new PredictWordRepository(ref.watch(appHttpClientProvider)),
  { name: 'predictWordRepositoryProvider' },
);

function readAutocompleteOption(json: JsonMap): AutocompleteOption {
  return {
    wordEn: textAt(json, 'word_en'),
    wordJa: textAt(json, 'word_ja'),
    frequency: Math.trunc(numberAt(json, 'frequency')),
  };
}
