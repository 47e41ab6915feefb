export interface MentionSuggestedUser {
  readonly username: string;
  readonly name: string;
  /** Empty for somebody without a picture. */
  readonly avatarUrl: string;
}
