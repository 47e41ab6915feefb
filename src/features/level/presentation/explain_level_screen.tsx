/*
 * Explains levels and free tickets, with a table of how many tickets can be held at each level. A
 * second table for connecting an X account appears only when the configuration says that this
 * feature is released. Both tables go through `ExplainTable`, which fixes the right-hand heading
 * and the look of the ticket counts.
 */
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AppTable } from '@/shared/presentation/layout/app_table';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { TicketImage } from '@/shared/presentation/pictures/ticket_image';
import { useWatch } from '@/state/react';
import styles from './explain_level_screen.module.css';

/**
 * The count is text, so that a row can hold an increase such as "+1" as well as a total.
 */
type Row = readonly [condition: string, tickets: string];

/**
 * These ranges are display text and nothing is computed from them. They adjoin without gaps: level
 * 19 still allows 4 tickets, level 20 allows 5.
 */
const limitsByLevel: readonly Row[] = [
  ['0~4', '3'],
  ['5~19', '4'],
  ['20~39', '5'],
  ['40~59', '6'],
  ['60~79', '7'],
  ['80~', '8'],
];

/** What the level and the free tickets are, and how many tickets one can hold. */
export function ExplainLevelScreen() {
  const l10n = useL10n();
  const { isXConnectReleased } = useWatch(abTestConfigProvider);
  return (
    <AppPage
      head={<AppBar title={<ScaleDown>{l10n.whatIsLevelAndTicket}</ScaleDown>} />}
      className={styles.page}
    >
      <h2 className={styles.heading}>{l10n.level}</h2>
      <p className={styles.explanation}>{l10n.levelExplanation}</p>
      <h2 className={styles.heading}>{l10n.ticket}</h2>
      <p className={styles.explanation}>{l10n.ticketExplanation}</p>
      <ExplainTable heading={l10n.level} rows={limitsByLevel} />
      {isXConnectReleased && (
        <div className={styles.benefits}>
          <p className={styles.note}>{l10n.ticketLimitBenefitExplanation}</p>
          <ExplainTable heading={l10n.action} rows={[[l10n.connectWithXAccount, '+1']]} />
        </div>
      )}
    </AppPage>
  );
}

interface TableProps {
  readonly heading: string;
  readonly rows: readonly Row[];
}

/**
 * The condition doubles as the row's key, so it has to be unique within a table.
 */
function ExplainTable({ heading, rows }: TableProps) {
  const l10n = useL10n();
  return (
    <AppTable
      headings={[heading, l10n.ticketLimit]}
      rows={rows.map(([condition, tickets]) => ({
        key: condition,
        left: condition,
        right: (
          <span className={styles.tickets}>
            <TicketImage width={21} inverted />
            {tickets + l10n.numberOfTickets}
          </span>
        ),
      }))}
    />
  );
}
