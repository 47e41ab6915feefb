import { useL10n } from '@/shared/l10n/use_l10n';
import type { Diamond } from '../domain/diamond';
import styles from './ticket_charge.module.css';

interface Props {
  readonly balance: Diamond | undefined;
  /** The time until the next ticket; absent while that one is arriving. */
  readonly countdown: string | undefined;
}

/** When the next free ticket comes, or that no more can be held. */
export function TicketCharge({ balance, countdown }: Props) {
  const l10n = useL10n();
  if (balance === undefined || balance.hasTicketCount === balance.maxTicketCount) {
    return <span className={styles.time}>{l10n.chargeComplete}</span>;
  }
  return (
    <span className={styles.charge}>
      {countdown !== undefined && <span className={styles.after}>{l10n.after}</span>}
      <span className={styles.time}>{countdown ?? l10n.getting}</span>
    </span>
  );
}
