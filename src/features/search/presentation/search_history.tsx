/*
 * Shows the past searches as chips, in the order in which searchHistoryProvider holds them, with
 * an action that clears them all. A press on a chip passes its words to onSearch, which decides
 * what a search does. The words can serve as keys because the history keeps each search once.
 */
import { ClockCounterClockwiseIcon } from '@phosphor-icons/react/dist/csr/ClockCounterClockwise';
import { useL10n } from '@/shared/l10n/use_l10n';
import { TitledSection } from '@/shared/presentation/layout/titled_section';
import { useProviderRef, useWatch } from '@/state/react';
import { searchHistoryProvider } from '../state/search_words';
import styles from './search_history.module.css';

export function SearchHistory({ onSearch }: { readonly onSearch: (words: string) => void }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const history = useWatch(searchHistoryProvider);
  // Also hides the title and the delete action, so the section disappears right after it's
  // cleared.
  if (history.length === 0) return null;
  const clear = () => ref.notifier(searchHistoryProvider).clear();
  return (
    <TitledSection title={l10n.searchHistory} action={{ text: l10n.delete, onPressed: clear }}>
      <div className={styles.chips}>
        {history.map((words) => (
          <button key={words} type="button" className={styles.chip} onClick={() => onSearch(words)}>
            <ClockCounterClockwiseIcon weight="bold" className={styles.icon} />
            <span className={styles.words}>{words}</span>
          </button>
        ))}
      </div>
    </TitledSection>
  );
}
