import { isOutcomeUnknown } from '@/shared/network/or_read_again';
import type { Ref } from '@/state';
import { characterGenerateRepositoryProvider } from '../data/character_generate_repository';
import { currentEntry } from './design_state';
import {
  forgetGuestDesign,
  guestDesign,
  hasHeldDesignFailedProvider,
  i2cBaseImageS3Provider,
} from './held_design';

/**
 * Creates a character from the design or the picture that a new member chose as a guest. Throws if
 * another attempt may succeed, but only once: the sign-up can't end before.
 */
export async function registerHeldDesign(ref: Ref): Promise<'registered' | 'refused' | 'none'> {
  const entry = currentEntry(ref, guestDesign);
  if (entry === undefined) return 'none';
  const repository = ref.read(characterGenerateRepositoryProvider);
  const picture = ref.read(i2cBaseImageS3Provider);
  const result = await (picture
    ? repository.createCharacterFromImage(picture)
    : repository.quicklyRegisterCharacter(entry));
  if (!result.ok && isOutcomeUnknown(result) && !ref.read(hasHeldDesignFailedProvider)) {
    ref.notifier(hasHeldDesignFailedProvider).set(true);
    throw result.error;
  }
  forgetGuestDesign(ref);
  return result.ok ? 'registered' : 'refused';
}
