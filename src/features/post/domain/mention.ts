/** A user name written after "@". The service says whether that user exists. */
export interface Mention {
  readonly username: string;
  readonly valid: boolean;
}

export function isMentionValid(mentions: readonly Mention[], name: string): boolean {
  return mentions.some(({ username, valid }) => valid && username === name);
}
