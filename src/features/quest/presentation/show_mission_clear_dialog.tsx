import type { BuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { delay } from '@/shared/utils/delay';
import type { Ref } from '@/state';
import { isReceivable, type Mission } from '../domain/mission';
import { logMissionEvent } from './log_mission_event';
import { MissionClearDialog } from './mission_clear_dialog';

/** Whether an action has completed a quest whose reward is not claimed yet. */
export function shouldShowDialog(ref: Ref, mission: Mission | undefined): mission is Mission {
  if (mission === undefined || !isReceivable(mission)) return false;
  return ref.read(abTestConfigProvider).isQuestOpen;
}

/**
 * Congratulates on the quest that came with an action's answer, if any, after a delay in
 * milliseconds. Resolves when the dialog is closed.
 */
export async function showMissionClearDialog(
  context: BuildContext,
  ref: Ref,
  mission: Mission | undefined,
  milliseconds = 0,
): Promise<void> {
  if (!context.mounted || !shouldShowDialog(ref, mission)) return;
  logMissionEvent(ref, 'questAchieved', mission);
  await delay(milliseconds);
  await showAppDialog(context, () => <MissionClearDialog mission={mission} />).closed;
}
