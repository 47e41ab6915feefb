/** Somebody who has asked to follow the signed-in person's private account. */
export interface FollowRequestingUser {
  readonly username: string;
  readonly name: string;
  /** Addresses of their picture: the large one, then the small one. */
  readonly iconS3: readonly string[];
  readonly isAccepted: boolean;
}
