/*
 * Checks how `cardPicture` handles missing pictures.
 */
import { expect, test } from 'vitest';
import { emptyCharacterDetail } from '@/features/character/domain/character_detail';
import { cardPicture } from './achievements';

test('the card skips the pictures that a character lacks', () => {
  const character = { ...emptyCharacterDetail, fullBodyS3: 'full', chibiS3: 'chibi' };
  // The close-up is missing, so two are left and turn 2 wraps around: 2 % 2 is 0.
  expect([0, 1, 2].map((turn) => cardPicture(character, turn))).toEqual(['full', 'chibi', 'full']);
  expect(cardPicture(emptyCharacterDetail, 1)).toBe('');
});
