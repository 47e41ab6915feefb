/*
 * Logs the opening, shows the dialog and turns its outcome into a plain boolean. The permission
 * request starts from here, so a caller need not act on the result.
 */
import type { Diamond } from '@/features/diamond_and_ticket/domain/diamond';
import { requestNotificationPermission } from '@/features/notifications/presentation/notification_permission';
import type { BuildContext } from '@/router';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { ResourceRecoveryDialog } from './resource_recovery_dialog';

/**
 * Says when tickets and diamonds are refilled. Resolves to true if the user wants to be notified.
 */
export async function showResourceRecoveryDialog(
  context: BuildContext,
  ref: Ref,
  { hasTicketCount, maxTicketCount }: Diamond,
  showNotificationOption: boolean,
): Promise<boolean> {
  // Logged before the dialog opens, so it counts showings whatever the user does next.
  ref.read(amplitudeServiceProvider).logEvent('showResourceRecoveryDialog', {
    HasTicket: hasTicketCount >= 1,
    TicketCount: hasTicketCount,
    MaxTicketCount: maxTicketCount,
    ShowNotificationOption: showNotificationOption,
  });
  const dialog = showAppDialog<boolean>(context, () => (
    <ResourceRecoveryDialog showNotificationOption={showNotificationOption} />
  ));
  // A dialog that closes without a value counts as a no.
  const wantsNotification = (await dialog.closed) ?? false;
  if (wantsNotification) {
    // Not awaited: the caller goes on as soon as the dialog is closed, without waiting for the
    // permission request to finish.
    void requestNotificationPermission(context, ref, { isLaunch: false, navigate: false });
  }
  return wantsNotification;
}
