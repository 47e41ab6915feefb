/*
 * Holds the text being typed and hands it to onSearch, trimmed, when the field is submitted.
 */
import { useState } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPopButton } from '@/shared/presentation/buttons/app_pop_button';
import { SearchField } from '@/shared/presentation/fields/search_field';
import styles from './search_bar.module.css';

interface Props {
  readonly initialText?: string;
  /** Never called with only blanks. */
  readonly onSearch: (words: string) => void;
}

/** The search field at the top of the search pages. */
export function SearchBar({ initialText = '', onSearch }: Props) {
  const l10n = useL10n();
  // The initial text counts only at the first render. The result page therefore remounts the bar,
  // through its key, when the words change.
  const [text, setText] = useState(initialText);
  const search = () => {
    const words = text.trim();
    // Submitting "  " does nothing, while " cat " searches for "cat".
    if (words !== '') onSearch(words);
  };
  return (
    <header className={styles.bar}>
      <h1 className={styles.title}>{l10n.search}</h1>
      <AppPopButton />
      <SearchField hint={l10n.search} text={text} onChanged={setText} onSubmitted={search} />
    </header>
  );
}
