import { checkLoginObj } from '@/features/auth/data/check_login_obj';
import { getRestrictData } from '@/features/auth/presentation/restriction/get_restrict_data';
import { offerFirstDesign } from '@/features/character_generate/presentation/open_design';
import { claimLoginBonus } from '@/features/daily_bonus/presentation/login_bonus';
import type { BuildContext } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { isPopupDoneProvider } from '@/shared/presentation/tutorial/is_popup_done';
import { delay } from '@/shared/utils/delay';
import type { Ref } from '@/state';
import { showAppPopup } from './app_popup';
import { isUpdateRequired, versionCheck } from './version_check';

const pause = 500;

/** Runs after the tabs have opened. The Create tab's tutorials wait until it has finished. */
export async function runLaunchSequence(
  context: BuildContext,
  ref: Ref,
  isLaunch: boolean,
): Promise<void> {
  void versionCheck(context, ref);
  await delay(pause);
  if (!context.mounted) return;
  if (await isUpdateRequired(ref)) {
    // Nothing may open above the update, but today still counts as a day of login.
    await claimLoginBonus(ref);
    return;
  }
  await showAppPopup(context, ref, isLaunch);
  if (AuthPrefsDataSource.shouldCheckLoginObject(ref) && context.mounted) checkLoginObj(ref);
  await getRestrictData(context, ref);
  await delay(pause);
  if (!context.mounted) return;
  offerFirstDesign(context, ref);
  ref.notifier(isPopupDoneProvider).set(true);
}
