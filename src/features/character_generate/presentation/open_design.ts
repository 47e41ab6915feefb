import type { CharacterDetail } from '@/features/character/domain/character_detail';
import type { BuildContext } from '@/router';
import { V3CharacterGenerateRoute } from '@/router/routes';
import { initialStandingS3 } from '@/shared/utils/initial_standing_s3';
import type { Ref } from '@/state';
import { forgetGuestDesign, isFirstDesignDueProvider } from '../state/held_design';

interface DesignOptions {
  /** The user is a guest, whom "Done" takes to the sign-up. */
  readonly beforeUserRegistrationComplete?: boolean;
  /** The character to redesign. */
  readonly sourceCharacter?: CharacterDetail;
  /** The picture to start with; by default the character's own or the configured one. */
  readonly firstPicture?: string;
}

/**
 * The only way to open the design screen. Checks no limit. Resolves with true once it has led to a
 * character.
 */
export function navigateToCharacterGenerateScreen(
  context: BuildContext,
  ref: Ref,
  { beforeUserRegistrationComplete = false, sourceCharacter, firstPicture }: DesignOptions = {},
): Promise<boolean | undefined> {
  const isDesigning = () =>
    context.router.pages.some(({ route }) => route.name === 'V3CharacterGenerateRoute');
  // Who asks for a new design from the sign-in pages above a guest's design goes on with that.
  if (beforeUserRegistrationComplete && !isDesigning()) forgetGuestDesign(ref);
  ref.invalidate(isFirstDesignDueProvider);
  return context.push<boolean>(
    V3CharacterGenerateRoute({
      beforeUserRegistrationComplete,
      sourceCharacter,
      initialStandingS3: firstPicture ?? sourceCharacter?.fullBodyS3 ?? initialStandingS3(ref),
    }),
  );
}

/** Opens the design screen for somebody who has just signed up without a design. */
export function offerFirstDesign(context: BuildContext, ref: Ref): void {
  if (ref.read(isFirstDesignDueProvider)) void navigateToCharacterGenerateScreen(context, ref);
}
