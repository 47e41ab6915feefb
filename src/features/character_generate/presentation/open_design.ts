import type { CharacterDetail } from '@/features/character/domain/character_detail';
import type { BuildContext } from '@/router';
import { V3CharacterGenerateRoute } from '@/router/routes';
import { initialStandingS3 } from '@/shared/utils/initial_standing_s3';
import type { Ref } from '@/state';
import { forgetDesign } from '../state/held_design';

interface Design {
  /** The designer is a guest, whom "Done" leads into the sign-up. */
  readonly beforeUserRegistrationComplete?: boolean;
  /** The character to design anew. */
  readonly sourceCharacter?: CharacterDetail;
}

/** The one way into the design screen. It asks for no limit, and drops an unfinished design. */
export function navigateToCharacterGenerateScreen(
  context: BuildContext,
  ref: Ref,
  { beforeUserRegistrationComplete = false, sourceCharacter }: Design = {},
): void {
  forgetDesign(ref);
  void context.router.push(
    V3CharacterGenerateRoute({
      beforeUserRegistrationComplete,
      sourceCharacter,
      initialStandingS3: sourceCharacter?.fullBodyS3 ?? initialStandingS3(ref),
    }),
  );
}
