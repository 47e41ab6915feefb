/** One entry of somebody's list of characters. Two of them are the same when their ids are. */
export interface Character {
  readonly characterId: number;
  /** The character's design. */
  readonly avatarId: number;
  /** The address of the icon; empty while the service is still making it. */
  readonly avatarS3: string;
  readonly avatarName: string;
  readonly isMain: boolean;
  /** Its place in the owner's list. */
  readonly order: number;
}
