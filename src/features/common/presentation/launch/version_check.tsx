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
 * Shows a required update whenever the tabs open, and an optional one once per run. Also stores the
 * price of a picture for the screens that show it.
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

/** Whether an update is required before the client can be used. */
export async function isUpdateRequired(ref: Ref): Promise<boolean> {
  const { androidRequiredVersion } = ref.read(abTestConfigProvider);
  try {
    return formatVersionNumber(await appVersion()) < formatVersionNumber(androidRequiredVersion);
  } catch {
    // An unreadable version is reported by `versionCheck`, and requires no update.
    return false;
  }
}

function offerUpdate(context: BuildContext, isRequired: boolean): void {
  showAppDialog(context, () => <RequiredDialog isRequired={isRequired} />, {
    barrierDismissible: !isRequired,
    backCloses: !isRequired,
  });
}
