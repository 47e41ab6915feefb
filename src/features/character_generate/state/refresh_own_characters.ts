import { characterDetailsProvider } from '@/features/character/state/character_details';
import { charactersProvider } from '@/features/character/state/characters';
import { getMyProfile } from '@/features/profile/state/my_profile';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';

/**
 * Reloads everything that shows a character which was just registered. Never fails: that would look
 * like a failed registration, and another attempt would create the character twice.
 */
export async function refreshOwnCharacters(ref: Ref, redesignedId?: number): Promise<void> {
  const report = (error: unknown) => recordFailure(ref, error);
  // A first character becomes its owner's profile picture.
  getMyProfile(ref).catch(report);
  await Promise.all([
    ref.notifier(charactersProvider).refreshCharacterList().catch(report),
    redesignedId !== undefined &&
      ref.notifier(characterDetailsProvider(redesignedId)).refreshCharacterDetails(),
  ]);
}
