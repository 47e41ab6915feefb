import { getUuid } from '@/features/profile/presentation/get_uuid';
import type { BuildContext } from '@/router';
import { crashReporterProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';
import { requestRestrictData } from '../../data/restriction_requests';
import { type RestrictData, restrictionKind } from '../../domain/restriction';
import { warningsCountProvider } from '../../state/warnings_count';
import { UserAlertDialog } from './user_alert_dialog';
import { UserFreezeDialog } from './user_freeze_dialog';

/** Only the dialogs' own buttons lead on. */
const unavoidable = { barrierDismissible: false, backCloses: false } as const;

/**
 * Tells people at each start what the service holds against their account. It does not wait for
 * them to read it, and a failure keeps nobody from using the client.
 */
export async function getRestrictData(context: BuildContext, ref: Ref): Promise<void> {
  try {
    const restrictData = await requestRestrictData(ref);
    const kind = restrictionKind(restrictData);
    if (kind === 'warning') await showNewWarning(context, ref, restrictData);
    if (kind === 'freeze' && context.mounted) {
      context.overlay.showModal(
        () => <UserFreezeDialog restrictData={restrictData} />,
        unavoidable,
      );
    }
  } catch (error) {
    ref.read(crashReporterProvider).record(error, { fatal: false });
  }
}

async function showNewWarning(
  context: BuildContext,
  ref: Ref,
  restrictData: RestrictData,
): Promise<void> {
  const count = restrictData.warningsCount ?? 0;
  if (count === 0) return;
  const shown = warningsCountProvider(await getUuid(context, ref));
  if (count <= ref.read(shown) || !context.mounted) return;
  context.overlay.showModal(() => <UserAlertDialog restrictData={restrictData} />, unavoidable);
  ref.notifier(shown).update(count);
}
