import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import type { InviteMission } from '@/features/invite/domain/invite_mission';
import type { Mission } from '@/features/quest/domain/mission';
import { Listeners } from '@/platform/listeners';
import { provider } from '@/state';

/** The event that the posting screens send once a picture is published. */
export interface AfterPostParams {
  readonly dto: GeneratedImage;
  /** The quest that the post has completed. */
  readonly mission?: Mission | undefined;
  readonly inviteMission?: InviteMission | undefined;
}

/** Emits when a picture was published, despite its name. The tabs then offer to share it. */
export const selectedHomeActiveTabStreamControllerProvider = provider(
  () => new Listeners<AfterPostParams>(),
  { name: 'selectedHomeActiveTabStreamControllerProvider', keepAlive: 'device' },
);
