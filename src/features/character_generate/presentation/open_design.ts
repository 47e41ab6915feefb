import type { CharacterDetail } from '@/features/character/domain/character_detail';
import type { BuildContext } from '@/router';
import { V3CharacterGenerateRoute } from '@/router/routes';
import { initialStandingS3 } from '@/shared/utils/initial_standing_s3';
import type { Ref } from '@/state';
import { forgetDesign, isFirstDesignDueProvider } from '../state/held_design';

interface Design {
  /** The designer is a guest, whom "Done" leads into the sign-up. */
  readonly beforeUserRegistrationComplete?: boolean;
  /** The character to design anew. */
  readonly sourceCharacter?: CharacterDetail;
  /** The picture to start from: the character's own or the configured one, unless given. */
  readonly firstPicture?: string;
}

/** The one way into the design screen. It asks for no limit, and drops an unfinished design. */
export function navigateToCharacterGenerateScreen(
  context: BuildContext,
  ref: Ref,
  { beforeUserRegistrationComplete = false, sourceCharacter, firstPicture }: Design = {},
): void {
  forgetDesign(ref);
  ref.invalidate(isFirstDesignDueProvider);
  void context.router.push(
    V3CharacterGenerateRoute({
      beforeUserRegistrationComplete,
      sourceCharacter,
      initialStandingS3: firstPicture ?? sourceCharacter?.fullBodyS3 ?? initialStandingS3(ref),
    }),
  );
}

/** Opens a design for somebody who has just signed up without one. */
export function offerFirstDesign(context: BuildContext, ref: Ref): void {
  if (ref.read(isFirstDesignDueProvider)) navigateToCharacterGenerateScreen(context, ref);
}
