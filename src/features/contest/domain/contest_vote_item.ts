/** A kind of candy to vote with, and how many of it somebody has or was given. */
export interface ContestVoteItem {
  readonly id: string;
  readonly name: string;
  /** The address of its picture. */
  readonly s3: string;
  /** The points that one candy adds to an entry. */
  readonly point: number;
  readonly quantity: number;
}
