/** A hashtag as search offers it. */
export interface Hashtag {
  /** Without its "#". */
  readonly name: string;
  readonly postCount: number;
  readonly pictureUrl: string;
}
