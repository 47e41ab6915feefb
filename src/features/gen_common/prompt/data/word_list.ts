import { assets } from '@/gen/assets';
import { asyncProvider } from '@/state';
import { type AutocompleteOption, readWordList } from '../domain/autocomplete_option';

/** The words that ship with the client, for when the service can't be asked. */
export const wordListProvider = asyncProvider<readonly AutocompleteOption[]>(
  async () => {
    const answer = await fetch(assets.autocomplete);
    if (!answer.ok) throw new Error(`${assets.autocomplete} can't be read: ${answer.status}`);
    return readWordList(await answer.text());
  },
  { name: 'wordListProvider', keepAlive: true },
);
