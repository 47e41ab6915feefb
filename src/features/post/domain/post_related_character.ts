import type { CharacterPublicationRange } from '@/features/character/domain/character_publication_range';
import type { Post } from './post';

/** A character in a post's picture. */
export interface PostRelatedCharacter {
  readonly characterId: number;
  readonly icon: string;
  readonly characterName: string;
  /** The display name of the character's author. */
  readonly name: string;
  readonly username: string;
  /** False once the character is deleted. */
  readonly isUse: boolean;
  readonly publicStatus: CharacterPublicationRange;
}

/** Whether the viewer may open a character's card, and if not, why. */
export type CharacterAccess = 'open' | 'deleted' | 'followersOnly' | 'closed';

/** `isMe` and `isFollow` are the post's: whether the viewer wrote it, or follows its author. */
export function accessTo(
  { isUse, publicStatus }: Pick<PostRelatedCharacter, 'isUse' | 'publicStatus'>,
  { isMe, isFollow }: Pick<Post, 'isMe' | 'isFollow'>,
): CharacterAccess {
  if (!isUse) return 'deleted';
  if (isMe || publicStatus === 'all') return 'open';
  if (publicStatus === 'followersOnly') return isFollow ? 'open' : 'followersOnly';
  return 'closed';
}
