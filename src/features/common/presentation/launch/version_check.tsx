import { saveConsumptionDiamond } from '@/features/diamond_and_ticket/data/consumption_diamond';
import { appVersion } from '@/platform/app_info';
import type { BuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';
import { formatVersionNumber } from '../../domain/version_number';
import { updateProvider } from '../../state/launch_state';
import { RequiredDialog } from './required_dialog';

/** Offers an update once in a run, and keeps what a picture costs for the screens that show it. */
export async function versionCheck(context: BuildContext, ref: Ref): Promise<void> {
  const config = ref.read(abTestConfigProvider);
  const installed = formatVersionNumber(await appVersion());
  const required = formatVersionNumber(config.androidRequiredVersion);
  const latest = formatVersionNumber(config.androidLatestVersion);
  if (!ref.read(updateProvider)) {
    if (installed < latest || installed < required) offerUpdate(context, installed < required);
    ref.notifier(updateProvider).set(true);
  }
  await saveConsumptionDiamond(ref, config.t2iRequiredDiamond);
}

function offerUpdate(context: BuildContext, isRequired: boolean): void {
  if (!context.mounted) return;
  showAppDialog(context, () => <RequiredDialog isRequired={isRequired} />, {
    barrierDismissible: !isRequired,
    backCloses: !isRequired,
  });
}
