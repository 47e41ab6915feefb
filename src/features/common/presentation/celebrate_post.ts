import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';
import type { AfterPostParams } from '../state/after_post';
import { joinedFeaturesProvider } from './joined_features';

/** Offers to share a picture that was just published, and tells what publishing it has cleared. */
export async function celebratePost(
  context: BuildContext,
  ref: Ref,
  { generatedImage, mission, inviteMission }: AfterPostParams,
): Promise<void> {
  const { showShareBottomSheet, inviteMissionClearDialog } = ref.read(joinedFeaturesProvider);
  await showShareBottomSheet?.(context, generatedImage);
  void showMissionClearDialog(context, ref, mission, 1000);
  if (inviteMission && inviteMissionClearDialog && context.mounted) {
    showAppDialog(context, () => inviteMissionClearDialog(inviteMission), {
      barrierDismissible: false,
    });
  }
}
