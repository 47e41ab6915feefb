import type { CharacterPublicationRange } from '@/features/character/domain/character_publication_range';

/** A character that a post's picture shows. */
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
