export interface HashtagDetail {
  /** How many people have posted with the hashtag. */
  readonly userCount: number;
  readonly pictureCount: number;
}
