import { characterDetailsProvider } from '@/features/character/state/character_details';
import { charactersProvider } from '@/features/character/state/characters';
import { getMyProfile } from '@/features/profile/state/my_profile';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';

/**
 * Loads all that shows a character which has just been registered. It never fails: that would
 * look like a failed registration, and a second try would make the character twice.
 */
export async function refreshOwnCharacters(ref: Ref, redesignedId?: number): Promise<void> {
  const report = (error: unknown) => recordFailure(ref, error);
  // A first character becomes its owner's picture.
  getMyProfile(ref).catch(report);
  await Promise.all([
    ref.notifier(charactersProvider).refreshCharacterList().catch(report),
    redesignedId !== undefined &&
      ref.notifier(characterDetailsProvider(redesignedId)).refreshCharacterDetails(),
  ]);
}
