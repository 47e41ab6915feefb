import { useEffect, useRef } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { AutocompleteOption } from '../domain/autocomplete_option';
import styles from './completion_list.module.css';

interface Props {
  readonly options: readonly AutocompleteOption[];
  readonly onChosen: (word: string) => void;
}

export function CompletionList({ options, onChosen }: Props) {
  const { localeName } = useL10n();
  const list = useRef<HTMLUListElement>(null);
  useEffect(() => {
    list.current?.scrollIntoView({ block: 'nearest' });
  }, []);
  return (
    <ul ref={list} className={styles.options}>
      {options.map(({ wordEn, wordJa, frequency }) => (
        <li key={`${wordEn} ${wordJa}`} className={styles.row}>
          <button
            type="button"
            className={styles.option}
            // The field keeps the focus, and the phone its keyboard.
            onMouseDown={(event) => event.preventDefault()}
            onClick={() => onChosen(wordEn)}
          >
            <span className={styles.word}>{wordEn}</span>
            <FrequencyDots frequency={frequency} />
            {localeName === 'ja' && <span className={styles.meaning}>{wordJa}</span>}
          </button>
        </li>
      ))}
    </ul>
  );
}

/** From this frequency on, a word has one dot more than the line before. */
const frequencyLevels = [
  { from: 0, color: '#f3f3f3' },
  { from: 300, color: '#f0e1f6' },
  { from: 600, color: '#d9b5e9' },
  { from: 1000, color: '#a753cd' },
  { from: 2000, color: '#64059f' },
];

function FrequencyDots({ frequency }: { readonly frequency: number }) {
  const reached = frequencyLevels.filter(({ from }) => frequency >= from);
  const background = reached.at(-1)?.color;
  return (
    <span className={styles.dots}>
      {reached.map(({ from }) => (
        <span key={from} className={styles.dot} style={{ background }} />
      ))}
    </span>
  );
}
