/*
 * Shows a dialog that trades diamonds for more chat messages today. The price and the number of
 * messages come from the A/B test configuration and are passed down to the button, which compares
 * the price with the watched balance. A press runs the refill, reports the result in a toast, has
 * the balance read again and closes the dialog.
 */
import { SketchLogoIcon } from '@phosphor-icons/react/dist/csr/SketchLogo';
import { HoldingDiamonds } from '@/features/diamond_and_ticket/presentation/holding_diamonds';
import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { type BuildContext, useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { convertUtcToLocalTime } from '@/shared/utils/dates';
import { delay } from '@/shared/utils/delay';
import type { Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import { chatTodayCountProvider } from '../../state/chat_count_today';
import { chatRoomsProvider } from '../../state/chat_rooms_state';
import { ChatDialog } from './chat_dialog';
import styles from './chat_dialog.module.css';

/** Offers more messages for today in exchange for diamonds. */
export function showChatRecoveryDialog(context: BuildContext): void {
  showAppDialog(context, () => <ChatRecoveryDialog />);
}

function ChatRecoveryDialog() {
  const l10n = useL10n();
  const ref = useProviderRef();
  // A new day may have renewed the count.
  useOnMount(() => void ref.notifier(chatRoomsProvider).reload());
  // Text and button get the same two values, so the offer that is described can't differ from the
  // one on the button.
  const { chatRecoveryDiamonds: cost, chatRecoveryTimes: times } = useWatch(abTestConfigProvider);
  return (
    <ChatDialog
      icon={<SketchLogoIcon weight="bold" />}
      title={l10n.refillChatTimes}
      actions={
        <>
          <ChatRecoveryButton cost={cost} times={times} />
          <HoldingDiamonds horizontalPadding={0} showTicket={false} />
        </>
      }
    >
      <p>{l10n.chatRecoveryDiamonds(cost, times)}</p>
      <p className={styles.notice}>{l10n.countResetDailyAtTime(convertUtcToLocalTime())}</p>
    </ChatDialog>
  );
}

function ChatRecoveryButton({ cost, times }: { readonly cost: number; readonly times: number }) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  const ref = useProviderRef();
  const balance = useWatch(asyncDiamondProvider, knownBalance);
  // Both kinds of diamonds count together: with a cost of 50, balances of 30 and 20 are enough, 30
  // and 19 are not. A balance that isn't known yet counts as not enough.
  const isEnough = balance && balance.superDiamondCount + balance.expDiamondCount >= cost;
  // This variant has no `onPressed`, so a refill can't be started from it.
  if (!isEnough) {
    return <AppElevatedButton width="100%" text={l10n.insufficientDiamonds} />;
  }
  return (
    <AppElevatedButton
      width="100%"
      onPressed={() => refill(dialog, ref)}
      child={
        <>
          {l10n.refillChatRecoveryTimes(times)}
          <span className={styles.price}>
            <SketchLogoIcon weight="bold" />
            {cost}
          </span>
        </>
      }
    />
  );
}

async function refill(dialog: BuildContext, ref: Ref): Promise<void> {
  // A failure has to arrive as a falsy result. A rejection would skip everything below and leave
  // the dialog open without a toast.
  const isRefilled = await ref.notifier(chatTodayCountProvider).refillChatCount();
  // Logged before the result is looked at, so the event counts attempts, including failed ones.
  ref.read(amplitudeServiceProvider).logEvent('refillChat');
  const { chatCountHasBeenRefilled, messageNetworkError } = dialog.l10n;
  showToast(dialog, ref, isRefilled ? chatCountHasBeenRefilled : messageNetworkError, {
    type: isRefilled ? 'success' : 'error',
    position: 'top',
  });
  // Runs after a failure too, so the balance is fetched anew whatever the outcome was.
  ref.invalidate(asyncDiamondProvider);
  // Keeps the dialog up for half a second after the toast was requested. It then closes on success
  // and on failure alike.
  await delay(500);
  dialog.close();
}
