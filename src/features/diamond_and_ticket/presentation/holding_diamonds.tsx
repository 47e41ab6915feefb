/*
 * Shows the balance as rows of pictures and numbers, with the ticket row left out on request. The
 * numbers come from the watched balance through knownBalance and are worded by the helpers in
 * balance_texts, so this component handles neither loading nor errors itself.
 */
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import { TicketImage } from '@/shared/presentation/pictures/ticket_image';
import { type Length, s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import { asyncDiamondProvider, knownBalance } from '../state/diamond_state';
import { countText, ticketText } from './balance_texts';
import styles from './holding_diamonds.module.css';

interface Props {
  readonly horizontalPadding: Length;
  readonly showTicket: boolean;
}

/** The user's tickets and diamonds, under the buttons that spend them. */
export function HoldingDiamonds({ horizontalPadding, showTicket }: Props) {
  const l10n = useL10n();
  // During a refetch the last numbers stay in place, so they don't flicker. Before the first
  // answer and after a failure the balance is undefined, and the helpers show a placeholder
  // instead of a misleading 0.
  const balance = useWatch(asyncDiamondProvider, knownBalance);
  return (
    <div className={styles.column} style={{ padding: `0 ${lengthText(horizontalPadding)}` }}>
      {showTicket && (
        <div className={styles.row}>
          {l10n.freeTicket}
          <span className={styles.amount}>
            <TicketImage width={s(28)} inverted={true} />
            {ticketText(balance)}
          </span>
        </div>
      )}
      <div className={styles.row}>
        {l10n.diamondCount}
        <span className={styles.amount}>
          <img className={styles.diamond} src={assets.items.diamondBlue} alt={l10n.blueDiamond} />
          {countText(balance?.expDiamondCount)}
          <img
            className={styles.diamond}
            src={assets.items.diamondOrange}
            alt={l10n.orangeDiamond}
          />
          {countText(balance?.superDiamondCount)}
        </span>
      </div>
    </div>
  );
}

/**
 * The padding is built as a text, where React adds no unit, so a number needs its own: 16 becomes
 * "16px", while a text is passed on unchanged.
 */
function lengthText(length: Length): string {
  return typeof length === 'number' ? `${length}px` : length;
}
