import type { ReactNode } from 'react';
import { checkLoginObj } from '@/features/auth/data/check_login_obj';
import { getRestrictData } from '@/features/auth/presentation/restriction/get_restrict_data';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { getMyProfile } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import type { InviteMission, Post } from '@/router/unbuilt_types';
import type { Result } from '@/shared/domain/result';
import { provider, type Ref } from '@/state';

/**
 * What the tab shell asks of other features. One that is absent is not built yet: its pop-up is left
 * out, and a link to it opens the page that says so. A feature joins by its line below.
 */
export interface JoinedFeatures {
  readonly inviteMissionClearDialog?: (mission: InviteMission) => ReactNode;

  readonly checkLoginObj?: (ref: Ref) => void;
  readonly getRestrictData?: (context: BuildContext, ref: Ref) => Promise<void>;
  readonly getMyProfile?: (context: BuildContext, ref: Ref) => Promise<void>;

  readonly showShareBottomSheet?: (context: BuildContext, image: GeneratedImage) => Promise<void>;
  readonly getPost?: (ref: Ref, pictureId: string) => Promise<Result<Post>>;
  /** Gives the id of the collection that an invitation link opens. */
  readonly isValidInviteLink?: (ref: Ref, invitationLinkId: string) => Promise<Result<string>>;
  readonly getMainCharacterWithChatRoom?: (
    ref: Ref,
  ) => Promise<Result<{ readonly roomId: string; readonly roomTitle: string } | undefined>>;
}

export const joinedFeaturesProvider = provider<JoinedFeatures>(
  () => ({ checkLoginObj, getRestrictData, getMyProfile }),
  { name: 'joinedFeaturesProvider' },
);
