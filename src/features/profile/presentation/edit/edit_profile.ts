import type { Mission } from '@/features/quest/domain/mission';
import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { EditProfileRoute } from '@/router/routes';
import type { Ref } from '@/state';
import { profileToEdit } from './save_profile';

/** Opens the form, and then shows the quest that saving it has completed, if any. */
export async function editProfile(context: BuildContext, ref: Ref): Promise<void> {
  const mission = await context.push<Mission>(EditProfileRoute(profileToEdit(ref)));
  await showMissionClearDialog(context, ref, mission);
}
