import type { CharacterDetail } from '@/features/character/domain/character_detail';

/** The counters of somebody's activity. */
export interface Achievements {
  readonly favoriteReceivedCount: number;
  readonly generateCount: number;
  readonly chatCount: number;
}

/** The card cycles through the character's pictures. Empty if there are none. */
export function cardPicture(character: CharacterDetail, turn: number): string {
  const { fullBodyS3, closeUpS3, chibiS3 } = character;
  const pictures = [fullBodyS3, closeUpS3, chibiS3].filter(Boolean);
  return pictures[turn % pictures.length] ?? '';
}
