/*
 * Shows the day's remaining messages as a text, a bar and a fraction, all from one watched number.
 * At zero the text becomes shorter and a button for the recovery dialog appears.
 */
import { SketchLogoIcon } from '@phosphor-icons/react/dist/csr/SketchLogo';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppProgressBar } from '@/shared/presentation/layout/app_progress_bar';
import { s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import { dailyChatLimit } from '../../domain/send_rule';
import { calculateRemainingMessageProvider } from '../../state/chat_count_today';
import { showChatRecoveryDialog } from '../dialogs/chat_recovery_dialog';
import styles from './remaining_chats.module.css';

/** How many messages are left today, and a button to get more once there are none. */
export function RemainingChats() {
  const context = useBuildContext();
  const l10n = useL10n();
  // The provider never goes below 0, so the bar gets no negative share and the test for exactly 0
  // is enough to show the button. A refill changes the count behind this number, which removes the
  // button again.
  const remaining = useWatch(calculateRemainingMessageProvider);
  return (
    <div className={styles.strip}>
      {remaining > 0 ? l10n.chatsLeftToday : l10n.chatsLeftTodayShort}
      <AppProgressBar
        value={remaining / dailyChatLimit}
        width={s(53)}
        trackColor="var(--surface-secondary)"
      />
      <span>{`${remaining}/${dailyChatLimit}`}</span>
      {remaining === 0 && (
        <button
          type="button"
          className={styles.refill}
          onClick={() => showChatRecoveryDialog(context)}
        >
          <SketchLogoIcon weight="bold" style={{ fontSize: s(16) }} />
          {l10n.refillWithDiamond}
        </button>
      )}
    </div>
  );
}
