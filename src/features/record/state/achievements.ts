import { characterDetailsProvider } from '@/features/character/state/character_details';
import { charactersProvider } from '@/features/character/state/characters';
import { provider, type Ref, stateProvider } from '@/state';
import { requestAchievements } from '../data/achievements_request';
import { type Achievements, cardPicture } from '../domain/achievements';

export const achievementsProvider = stateProvider<Achievements>(
  () => ({ favoriteReceivedCount: 0, generateCount: 0, chatCount: 0 }),
  { name: 'achievementsProvider', keepAlive: true },
);

/** Refetches the counters. After a failure the old ones stay, and the user isn't told. */
export async function getAchievementsInfo(ref: Ref): Promise<void> {
  const achievements = await requestAchievements(ref);
  if (achievements.ok) ref.notifier(achievementsProvider).set(achievements.value);
}

/** How often the user has switched to the card's next picture. */
export const cardImageProvider = stateProvider(() => 0, {
  name: 'cardImageProvider',
  keepAlive: true,
});

/** The address of the card's picture, which is one of the first character's. */
export const cardPictureProvider = provider((ref) => {
  const [first] = ref.watch(charactersProvider).characters;
  if (first === undefined) return '';
  const character = ref.watch(characterDetailsProvider(first.characterId));
  return cardPicture(character, ref.watch(cardImageProvider));
});
