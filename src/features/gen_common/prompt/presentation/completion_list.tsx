import { type RefObject, useEffect, useRef } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useScrollView } from '@/shared/presentation/lists/scroll_area';
import type { AutocompleteOption } from '../domain/autocomplete_option';
import styles from './completion_list.module.css';
import { cursorBottom } from './cursor_bottom';

/** The distance between the written line and the list: the field's padding. */
const gap = 14;

interface Props {
  readonly field: RefObject<HTMLInputElement | HTMLTextAreaElement | null>;
  readonly options: readonly AutocompleteOption[];
  readonly onChosen: (word: string) => void;
}

/** Shown below its field. Where that is off-screen it covers the field's end, never the cursor. */
export function CompletionList({ field, options, onChosen }: Props) {
  const { localeName } = useL10n();
  const list = useRef<HTMLUListElement>(null);
  const view = useScrollView();
  useEffect(() => {
    // Called once at the start, and then whenever the field grows by a line.
    const observer = new ResizeObserver(() => {
      const covered =
        cursorBottom(field.current!) + gap - list.current!.getBoundingClientRect().top;
      if (covered > 0) view.scrollTo(view.offset() + covered);
    });
    observer.observe(field.current!);
    return () => observer.disconnect();
  }, [field, view]);
  return (
    <ul ref={list} className={styles.options}>
      {options.map(({ wordEn, wordJa, frequency }) => (
        <li key={`${wordEn} ${wordJa}`} className={styles.row}>
          <button
            type="button"
            className={styles.option}
            // Keeps the focus in the field, and the phone's keyboard open.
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

/** Each frequency that a word reaches adds one dot. */
const frequencyLevels = [
  { from: 0, color: '#f3f3f3' },
  { from: 300, color: 'var(--brand-50)' },
  { from: 600, color: 'var(--brand-100)' },
  { from: 1000, color: 'var(--brand-300)' },
  { from: 2000, color: 'var(--brand-800)' },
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
