/** Somebody who has asked to follow the signed-in person's private account. */
export interface FollowRequestingUser {
  readonly username: string;
  readonly name: string;
  /** Their picture, large and small. */
  readonly iconS3: readonly string[];
  readonly isAccepted: boolean;
}
