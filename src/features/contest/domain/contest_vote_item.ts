/** A kind of candy to vote with, and how many of it somebody holds or was given. */
export interface ContestVoteItem {
  readonly id: string;
  readonly name: string;
  /** The address of its picture. */
  readonly s3: string;
  /** What one of them adds to an entry. */
  readonly point: number;
  readonly quantity: number;
}
