import { loadedCharacters } from '@/features/character/state/characters';
import { designWithinLimits } from '@/features/character_generate/presentation/limits/design_within_limits';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';

/** Waits for the service's list, which says whether there is room for another character. */
export async function designNewCharacter(context: BuildContext, ref: Ref): Promise<void> {
  await loadedCharacters(ref);
  if (context.isCurrent) designWithinLimits(context, ref);
}
