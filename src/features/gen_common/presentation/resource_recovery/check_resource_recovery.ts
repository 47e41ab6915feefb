/*
 * Decides whether the recovery dialog is due, going from the cheapest check to the ones that wait.
 * The seen flag is written at the very end, so each early return leaves a later call free to try
 * again.
 */
import { getConsumptionDiamond } from '@/features/diamond_and_ticket/data/consumption_diamond';
import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { shouldRequestNotification } from '@/features/notifications/presentation/notification_permission';
import type { BuildContext } from '@/router';
import { hasSeenResourceRecoveryProvider } from '@/shared/config/one_time_flags';
import type { Ref } from '@/state';
import { showResourceRecoveryDialog } from './show_resource_recovery_dialog';

/** Tells users who can't afford another picture when they can. Shown once per installation. */
export async function checkResourceRecovery(context: BuildContext, ref: Ref): Promise<void> {
  if (ref.read(hasSeenResourceRecoveryProvider)) return;
  const balance = knownBalance(ref.read(asyncDiamondProvider));
  if (balance === undefined || balance.hasTicketCount >= 1) return;
  // One sufficient kind of diamonds is enough to stay silent; the two counts are not added up.
  const canPay =
    balance.expDiamondCount >= getConsumptionDiamond(ref) || balance.superDiamondCount >= 1;
  if (canPay) return;
  const showNotificationOption = await shouldRequestNotification(context, ref);
  // The screen may have been closed during the await above, and a dialog needs a mounted one.
  if (!context.mounted) return;
  await showResourceRecoveryDialog(context, ref, balance, showNotificationOption);
  ref.notifier(hasSeenResourceRecoveryProvider).update(true);
}
