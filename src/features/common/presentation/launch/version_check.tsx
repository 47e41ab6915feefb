import { saveConsumptionDiamond } from '@/features/diamond_and_ticket/data/consumption_diamond';
import { appVersion } from '@/platform/app_info';
import type { BuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';
import { formatVersionNumber } from '../../domain/version_number';
import { updateProvider } from '../../state/launch_state';
import { RequiredDialog } from './required_dialog';

/**
 * Asks for a required update whenever the tabs open, offers another one once in a run, and keeps what
 * a picture costs for the screens that show it.
 */
export async function versionCheck(context: BuildContext, ref: Ref): Promise<void> {
  const config = ref.read(abTestConfigProvider);
  const installed = formatVersionNumber(await appVersion());
  const isRequired = installed < formatVersionNumber(config.androidRequiredVersion);
  const hasNewer = installed < formatVersionNumber(config.androidLatestVersion);
  if (isRequired || (hasNewer && !ref.read(updateProvider))) offerUpdate(context, isRequired);
  ref.notifier(updateProvider).set(true);
  await saveConsumptionDiamond(ref, config.t2iRequiredDiamond);
}

/** Whether there is nothing left to do but to update. */
export async function isUpdateRequired(ref: Ref): Promise<boolean> {
  const { androidRequiredVersion } = ref.read(abTestConfigProvider);
  try {
    return formatVersionNumber(await appVersion()) < formatVersionNumber(androidRequiredVersion);
  } catch {
    // The version check reports a version that can't be read, and asks for nothing.
    return false;
  }
}

function offerUpdate(context: BuildContext, isRequired: boolean): void {
  if (!context.mounted) return;
  showAppDialog(context, () => <RequiredDialog isRequired={isRequired} />, {
    barrierDismissible: !isRequired,
    backCloses: !isRequired,
  });
}
