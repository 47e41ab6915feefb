/*
 * Shows a dialog with two gauges, one for the score towards the next level and one for the free
 * tickets. Each gauge watches its own providers, so the dialog stays current while it is open and
 * passes no numbers down. The ticket gauge also follows the clock through `useSeconds`, which
 * keeps its countdown moving.
 */
import {
  countdownText,
  isArriving,
  refillHours,
  timeUntilNextTicket,
} from '@/features/diamond_and_ticket/domain/ticket_countdown';
import { ticketText } from '@/features/diamond_and_ticket/presentation/balance_texts';
import { TicketCharge } from '@/features/diamond_and_ticket/presentation/ticket_charge';
import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { levelText } from '@/features/level/presentation/level_text';
import {
  childScoreProvider,
  levelProvider,
  motherScoreProvider,
} from '@/features/level/state/level_state';
import { useBuildContext } from '@/router';
import { useSeconds } from '@/shared/hooks/use_seconds';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { AppProgressBar } from '@/shared/presentation/layout/app_progress_bar';
import { TicketImage } from '@/shared/presentation/pictures/ticket_image';
import { s } from '@/shared/themes/scale';
import { formatNumberWithCommas } from '@/shared/utils/numbers';
import { useWatch } from '@/state/react';
import styles from './level_dialog.module.css';

/** Explains the header's numbers: the progress to the next level and to the next free ticket. */
export function LevelDialog() {
  const l10n = useL10n();
  // The context inside the dialog stands for the dialog itself, so `close` ends the dialog and not
  // the page below.
  const dialog = useBuildContext();
  return (
    <AppDialog title={l10n.levelAndFreeTicket} className={styles.dialog}>
      <LevelGauge />
      <TicketGauge />
      <AppElevatedButton
        text={l10n.close}
        width="100%"
        height={s(40)}
        onPressed={() => dialog.close()}
      />
    </AppDialog>
  );
}

/**
 * The bar comes from the fraction of the level, not from the two scores beside it: a level of 2.4
 * fills it to 0.4. The scores are separate providers, so the three values have to be updated
 * together to match.
 */
function LevelGauge() {
  const level = useWatch(levelProvider);
  const gained = formatNumberWithCommas(useWatch(childScoreProvider));
  const needed = formatNumberWithCommas(useWatch(motherScoreProvider));
  return (
    <div className={styles.gauge}>
      <div className={styles.row}>
        <strong>{levelText(level)}</strong>
        <span>
          <strong className={styles.gained}>{gained}</strong> /{needed}
        </span>
      </div>
      <AppProgressBar value={Math.max(0, level % 1)} />
    </div>
  );
}

function TicketGauge() {
  const l10n = useL10n();
  const balance = useWatch(asyncDiamondProvider, knownBalance);
  // Counts with `refillHours`, while the header's strip takes its interval from the config.
  const time = timeUntilNextTicket(useSeconds(), refillHours);
  // One picture for each place, numbered from 1 so that a place can be compared with the tickets
  // at hand. With a maximum of 3 and 1 ticket, place 1 is lit and places 2 and 3 are disabled. An
  // unknown balance draws no pictures, and tickets beyond the maximum add none.
  const places = Array.from({ length: balance?.maxTicketCount ?? 0 }, (_, index) => index + 1);
  const countdown = isArriving(time, refillHours) ? undefined : countdownText(time);
  return (
    <div className={styles.gauge}>
      <strong>{l10n.freeTicket}</strong>
      <div className={styles.row}>
        <span className={styles.tickets}>
          {places.map((place) => (
            <TicketImage
              key={place}
              width={s(21)}
              inverted={true}
              disabled={place > (balance?.hasTicketCount ?? 0)}
            />
          ))}
          <span>{ticketText(balance)}</span>
        </span>
        <TicketCharge balance={balance} countdown={countdown} />
      </div>
    </div>
  );
}
