import { navigateToCharacterGenerateScreen } from '@/features/character_generate/presentation/open_design';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';

/** What a first-time user begins with: their character. The sign-up comes when it is done. */
export function startAsGuest(context: BuildContext, ref: Ref): void {
  navigateToCharacterGenerateScreen(context, ref, { beforeUserRegistrationComplete: true });
}
