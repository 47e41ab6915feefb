import { navigateToCharacterGenerateScreen } from '@/features/character_generate/presentation/open_design';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';

/** Lets a new user design a character first. The sign-up follows. */
export function startAsGuest(context: BuildContext, ref: Ref): void {
  void navigateToCharacterGenerateScreen(context, ref, { beforeUserRegistrationComplete: true });
}
