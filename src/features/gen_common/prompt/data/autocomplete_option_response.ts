/*
 * Maps one JSON entry to an AutocompleteOption, cutting its frequency toward zero: 12.9 becomes
 * 12.
 */
import { type JsonMap, numberAt, textAt } from '@/shared/model/json';
import type { AutocompleteOption } from '../domain/autocomplete_option';

export function readAutocompleteOption(json: JsonMap): AutocompleteOption {
  return {
    wordEn: textAt(json, 'word_en'),
    wordJa: textAt(json, 'word_ja'),
    frequency: Math.trunc(numberAt(json, 'frequency')),
  };
}
