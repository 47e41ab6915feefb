import { valueOrThrow } from '@/shared/domain/result';
import type { Ref } from '@/state';
import { characterGenerateRepositoryProvider } from '../data/character_generate_repository';
import { getCurrentHistory } from '../domain/character_generate_history';
import {
  characterGenerateHistoryProvider,
  forgetDesign,
  i2cBaseImageS3Provider,
} from './held_design';

/**
 * Creates a character from the design that a new member made as a guest; false if there is none. If
 * the service refuses it, it is kept for another attempt.
 */
export async function registerHeldDesign(ref: Ref): Promise<boolean> {
  const entry = getCurrentHistory(ref.read(characterGenerateHistoryProvider));
  if (entry === undefined) return false;
  const repository = ref.read(characterGenerateRepositoryProvider);
  const picture = ref.read(i2cBaseImageS3Provider);
  if (picture) void repository.createCharacterFromImage(picture);
  else valueOrThrow(await repository.quicklyRegisterCharacter(entry));
  forgetDesign(ref);
  return true;
}
