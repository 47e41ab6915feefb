import { savePersonalText } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { Notifier, notifierProvider, type Ref, stateProvider } from '@/state';

const storedKey = 'search_history';
const longestHistory = 10;

/** The words of the current results. Other searches, e.g. for people to invite, have their own. */
export const searchWordsProvider = stateProvider(() => '', {
  name: 'searchWordsProvider',
  keepAlive: true,
});

class SearchHistory extends Notifier<readonly string[]> {
  override build(): readonly string[] {
    return this.ref.watch(preferenceProvider).getTextList(storedKey) ?? [];
  }

  add(words: string): void {
    this.#store([words, ...this.state.filter((past) => past !== words)].slice(0, longestHistory));
  }

  clear(): void {
    this.#store([]);
  }

  #store(history: readonly string[]): void {
    this.state = history;
    void savePersonalText(this.ref, storedKey, history);
  }
}

/** What the person has searched for, latest first. */
export const searchHistoryProvider = notifierProvider(() => new SearchHistory(), {
  name: 'searchHistoryProvider',
});

export function searchFor(ref: Ref, words: string): void {
  ref.notifier(searchWordsProvider).set(words);
  ref.notifier(searchHistoryProvider).add(words);
}
