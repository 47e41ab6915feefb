import { type JsonMap, numberAt, textAt } from '@/shared/model/json';

/** A word that may complete what the user is typing. */
export interface AutocompleteOption {
  readonly wordEn: string;
  readonly wordJa: string;
  /** How often people use it. */
  readonly frequency: number;
}

export function readAutocompleteOption(json: JsonMap): AutocompleteOption {
  return {
    wordEn: textAt(json, 'word_en'),
    wordJa: textAt(json, 'word_ja'),
    frequency: Math.trunc(numberAt(json, 'frequency')),
  };
}

/** Reads the shipped word list: a line of headings, then one word a line. No word has a comma. */
export function readWordList(csv: string): readonly AutocompleteOption[] {
  const [, ...lines] = csv.trim().split(/\r?\n/);
  return lines.map((line) => {
    const [wordEn = '', wordJa = '', frequency = ''] = line.split(',');
    return { wordEn, wordJa, frequency: Number(frequency) };
  });
}

/** The words of a list that begin as the given one does, in either language. */
export function completionsOf(
  list: readonly AutocompleteOption[],
  word: string,
): readonly AutocompleteOption[] {
  const start = word.toLowerCase();
  return list.filter(
    ({ wordEn, wordJa }) =>
      wordJa.startsWith(start) || wordEn.startsWith(start) || wordEn.includes(` ${start}`),
  );
}
