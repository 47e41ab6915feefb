/** The colour of every outline of a person. */
export const INK = '#43303f';

/** What the head and the body of one person have to agree on. */
export interface Traits {
  readonly text: string;
  readonly isBoy: boolean;
  readonly hair: string;
  readonly eyes: string;
  readonly cloth: string;
  readonly skin: string;
}
