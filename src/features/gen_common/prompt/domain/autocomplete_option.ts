/** A completion for the word being typed. */
export interface AutocompleteOption {
  readonly wordEn: string;
  readonly wordJa: string;
  /** How often people use it. */
  readonly frequency: number;
}
