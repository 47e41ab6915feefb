/*
 * Shows two countdowns, to the next ticket and to the next diamonds, and optionally offers
 * notifications. Both ways out log an event first and then close the dialog with a boolean, which
 * showResourceRecoveryDialog awaits: true means that the user asked for notifications.
 */
import type { ReactNode } from 'react';
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { useSeconds } from '@/shared/hooks/use_seconds';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useProviderRef } from '@/state/react';
import { hoursAndMinutes, untilNextDiamonds, untilNextTicket } from '../../domain/recovery_times';
import styles from './resource_recovery_dialog.module.css';

export function ResourceRecoveryDialog(props: { readonly showNotificationOption: boolean }) {
  const { showNotificationOption } = props;
  const l10n = useL10n();
  // Inside the dialog this context stands for the dialog itself, so close() ends it and not the
  // screen below.
  const dialog = useBuildContext();
  const ref = useProviderRef();
  const analytics = ref.read(amplitudeServiceProvider);
  const dismiss = () => {
    // Shares its name with the event logged on opening. The Action property tells the two apart,
    // so it must stay.
    analytics.logEvent('showResourceRecoveryDialog', {
      Action: 'Dismiss',
      ShowNotificationOption: showNotificationOption,
    });
    dialog.close(false);
  };
  const allow = () => {
    analytics.logEvent('resourceRecoveryDialogNotification');
    dialog.close(true);
  };
  // Each Recovery gets the function itself, not its result, so that it can work out the remaining
  // time anew for each render.
  const content = (
    <div className={styles.body}>
      <p>{l10n.notEnoughResourcesMessage}</p>
      <Recovery
        icon={assets.items.ticket}
        text={l10n.nextTicketRecoveryAvailable}
        remaining={untilNextTicket}
      />
      <Recovery
        icon={assets.items.diamondBlue}
        text={l10n.nextDiamondRecoveryAvailable}
        remaining={untilNextDiamonds}
      />
      {showNotificationOption && <p>{l10n.notificationPermissionMessage}</p>}
    </div>
  );
  const title = l10n.notEnoughResourcesTitle;
  // Without the option there is no button for allow, so neither button of this variant can close
  // the dialog with true.
  if (!showNotificationOption) {
    return (
      <AppOneChoiceDialog
        title={title}
        content={content}
        buttonText={l10n.close}
        onPressed={dismiss}
      />
    );
  }
  return (
    <AppTwoChoiceDialog
      title={title}
      content={content}
      cancelText={l10n.close}
      onCancel={dismiss}
      confirmText={l10n.allowNotification}
      onConfirm={allow}
    />
  );
}

interface RecoveryProps {
  readonly icon: string;
  readonly text: string;
  /**
   * Takes the current time and returns what is left, in the unit that hoursAndMinutes expects.
   */
  readonly remaining: (now: number) => number;
}

function Recovery({ icon, text, remaining }: RecoveryProps): ReactNode {
  const l10n = useL10n();
  // Read in the row and not in the dialog, so a new time renders the row alone.
  const now = useSeconds();
  return (
    <div className={styles.recovery}>
      <img src={icon} alt="" />
      <span>
        {text}
        <strong className={styles.countdown}>
          {l10n.afterHoursMinutes(...hoursAndMinutes(remaining(now)))}
        </strong>
      </span>
    </div>
  );
}
