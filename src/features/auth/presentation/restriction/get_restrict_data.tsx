import { optionalUuid } from '@/features/profile/data/profile_requests';
import type { BuildContext } from '@/router';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';
import { requestRestrictData } from '../../data/restriction_requests';
import { type RestrictData, restrictionKind } from '../../domain/restriction';
import { isFrozenProvider } from '../../state/frozen';
import { warningsCountProvider } from '../../state/warnings_count';
import { UserAlertDialog } from './user_alert_dialog';
import { UserFreezeDialog } from './user_freeze_dialog';

/** These dialogs can only be closed by their own buttons. */
const unavoidable = { barrierDismissible: false, backCloses: false } as const;

/**
 * Returns no data: shows people at each start that their account was warned or frozen. It doesn't
 * wait for them to read it, and a failure keeps nobody from using the client.
 */
export async function getRestrictData(context: BuildContext, ref: Ref): Promise<void> {
  try {
    const restrictData = await requestRestrictData(ref);
    const kind = restrictionKind(restrictData);
    if (kind === 'warning') await showNewWarning(context, ref, restrictData);
    if (kind === 'freeze' && context.mounted) showFreeze(context, ref, restrictData);
  } catch (error) {
    recordFailure(ref, error);
  }
}

function showFreeze(context: BuildContext, ref: Ref, restrictData: RestrictData): void {
  const dialog = context.showModal(
    () => <UserFreezeDialog restrictData={restrictData} />,
    unavoidable,
  );
  ref.notifier(isFrozenProvider).set(true);
  void dialog.closed.then(() => ref.notifier(isFrozenProvider).set(false));
}

async function showNewWarning(
  context: BuildContext,
  ref: Ref,
  restrictData: RestrictData,
): Promise<void> {
  const count = restrictData.warningsCount ?? 0;
  if (count === 0) return;
  const uuid = await optionalUuid(ref);
  // If the account can't be identified, a warning is rather shown twice than never.
  const shown = uuid === undefined ? undefined : warningsCountProvider(uuid);
  if (!context.mounted || (shown && count <= ref.read(shown))) return;
  context.showModal(() => <UserAlertDialog restrictData={restrictData} />, unavoidable);
  if (shown) ref.notifier(shown).update(count);
}
