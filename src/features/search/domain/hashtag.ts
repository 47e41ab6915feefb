/** A hashtag in the search results. */
export interface Hashtag {
  /** Without its "#". */
  readonly name: string;
  readonly postCount: number;
  readonly pictureUrl: string;
}
