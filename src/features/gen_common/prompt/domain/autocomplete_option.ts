/** A word that may complete what the user is typing. */
export interface AutocompleteOption {
  readonly wordEn: string;
  readonly wordJa: string;
  /** How often people use it. */
  readonly frequency: number;
}
