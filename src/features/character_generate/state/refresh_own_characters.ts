import { characterDetailsProvider } from '@/features/character/state/character_details';
import { tellChats } from '@/features/character/state/character_events';
import { charactersProvider } from '@/features/character/state/characters';
import { getMyProfile } from '@/features/profile/state/my_profile';
import { whileSamePerson } from '@/shared/network/same_person';
import { recordFailure } from '@/shared/services/record_failure';
import { delay } from '@/shared/utils/delay';
import type { Ref } from '@/state';

/**
 * Reloads everything that shows a character which was just registered. Never fails: that would look
 * like a failed registration, and another attempt would create the character twice.
 */
export async function refreshOwnCharacters(ref: Ref, redesignedId?: number): Promise<void> {
  const report = (error: unknown) => recordFailure(ref, error);
  // A first character becomes its owner's profile picture.
  getMyProfile(ref).catch(report);
  if (redesignedId !== undefined) tellChats(ref);
  await Promise.all([
    ref.notifier(charactersProvider).refreshCharacterList().catch(report),
    redesignedId !== undefined &&
      ref.notifier(characterDetailsProvider(redesignedId)).refreshCharacterDetails(),
  ]);
}

/**
 * The service makes a character from a picture in the background, and doesn't tell when it is done.
 * So this reads again at growing intervals, for almost six minutes.
 */
export async function awaitCharacterFromPicture(ref: Ref): Promise<void> {
  for (let pause = 3000; pause < 120_000; pause *= 1.5) {
    await whileSamePerson(ref)(delay(pause));
    void refreshOwnCharacters(ref);
  }
}
