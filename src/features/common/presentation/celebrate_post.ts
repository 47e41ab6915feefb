import { showInviteMissionClearDialog } from '@/features/invite/presentation/invite_mission_clear_dialog';
import { showShareBottomSheet } from '@/features/post/presentation/share/share_bottom_sheet';
import type { AfterPostParams } from '@/features/posting/state/after_post';
import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';

/** Offers to share a picture that was just published, and shows the quest that it has completed. */
export async function celebratePost(
  context: BuildContext,
  ref: Ref,
  { dto, mission, inviteMission }: AfterPostParams,
): Promise<void> {
  const { previewImageUrl: imageUrl, pictureId } = dto;
  await showShareBottomSheet(context, ref, { imageUrl, pictureId });
  void showMissionClearDialog(context, ref, mission, 1000);
  if (inviteMission) showInviteMissionClearDialog(context, inviteMission);
}
