/** Who may see a character. */
export type CharacterPublicationRange =
  'all' | 'followersOnly' | 'followingUsersOnly' | 'authorOnly';
