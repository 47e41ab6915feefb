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
