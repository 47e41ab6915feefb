import { valueOrThrow } from '@/shared/domain/result';
import type { Ref } from '@/state';
import { characterGenerateRepositoryProvider } from '../data/character_generate_repository';
import { currentEntry } from './design_state';
import { forgetGuestDesign, guestDesign, i2cBaseImageS3Provider } from './held_design';

/**
 * Creates a character from the design or the picture that a new member chose as a guest; false if
 * there is none. After a failure, it is kept for another attempt.
 */
export async function registerHeldDesign(ref: Ref): Promise<boolean> {
  const entry = currentEntry(ref, guestDesign);
  if (entry === undefined) return false;
  const repository = ref.read(characterGenerateRepositoryProvider);
  const picture = ref.read(i2cBaseImageS3Provider);
  const request = picture
    ? repository.createCharacterFromImage(picture)
    : repository.quicklyRegisterCharacter(entry);
  valueOrThrow(await request);
  forgetGuestDesign(ref);
  return true;
}
