import type { CharacterDetail } from '@/features/character/domain/character_detail';

/** What somebody has done so far. */
export interface Achievements {
  readonly favoriteReceivedCount: number;
  readonly generateCount: number;
  readonly chatCount: number;
}

/** The card goes round the pictures that the character has. Empty when it has none. */
export function cardPicture(character: CharacterDetail, turn: number): string {
  const { fullBodyS3, closeUpS3, chibiS3 } = character;
  const pictures = [fullBodyS3, closeUpS3, chibiS3].filter(Boolean);
  return pictures[turn % pictures.length] ?? '';
}
