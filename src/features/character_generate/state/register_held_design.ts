import type { Result } from '@/shared/domain/result';
import { whenMade } from '@/shared/network/make_once';
import { isOutcomeUnknown } from '@/shared/network/or_read_again';
import type { Ref } from '@/state';
import { characterGenerateRepositoryProvider } from '../data/character_generate_repository';
import { changeHistory, currentEntry } from './design_state';
import { forgetGuestDesign, guestDesign, i2cBaseImageS3Provider } from './held_design';
import { awaitCharacterFromPicture, refreshOwnCharacters } from './refresh_own_characters';

/**
 * Creates a character from the design or the picture that a new member chose as a guest; undefined
 * if there is neither. After a failure, their next design starts with the one from then.
 */
export async function registerHeldDesign(ref: Ref): Promise<Result<void> | undefined> {
  const entry = currentEntry(ref, guestDesign);
  if (entry === undefined) return undefined;
  const repository = ref.read(characterGenerateRepositoryProvider);
  const picture = ref.read(i2cBaseImageS3Provider);
  const history = ref.read(guestDesign.historyProvider);
  // Whoever opens the design screen meanwhile begins another character.
  forgetGuestDesign(ref);
  const register = () =>
    picture
      ? repository.createCharacterFromImage(picture, { isFirst: true })
      : repository.quicklyRegisterCharacter(entry);
  // A server error often passes.
  const first = await register();
  const result = isOutcomeUnknown(first) ? await register() : first;
  if (!result.ok) changeHistory(ref, guestDesign, () => history);
  whenMade(result, () => {
    forgetGuestDesign(ref);
    void (picture ? awaitCharacterFromPicture(ref) : refreshOwnCharacters(ref));
  });
  return result;
}
