/*
 * Provides the two halves of the header's strip, the level and the free tickets. Each puts the ref
 * it is given on its outer span, which lets the tutorial find the element to highlight. Both read
 * their numbers from providers, so they need no other props.
 */
import type { Ref } from 'react';
import {
  countdownText,
  isAboutToArrive,
  timeUntilNextTicket,
} from '@/features/diamond_and_ticket/domain/ticket_countdown';
import { ticketText } from '@/features/diamond_and_ticket/presentation/balance_texts';
import { TicketCharge } from '@/features/diamond_and_ticket/presentation/ticket_charge';
import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { levelText } from '@/features/level/presentation/level_text';
import { levelProvider } from '@/features/level/state/level_state';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useSeconds } from '@/shared/hooks/use_seconds';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppProgressBar } from '@/shared/presentation/layout/app_progress_bar';
import { TicketImage } from '@/shared/presentation/pictures/ticket_image';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './app_header.module.css';

interface Props {
  readonly ref: Ref<HTMLSpanElement>;
}

/**
 * The fraction of the level is the progress to the next one: 3.25 fills a quarter of the bar. A
 * remainder keeps the sign of a negative level, hence the lower bound of 0.
 */
export function LevelPart({ ref }: Props) {
  const level = useWatch(levelProvider);
  return (
    <span ref={ref} className={styles.part}>
      {levelText(level)}
      <AppProgressBar
        value={Math.max(0, level % 1)}
        width={s(56)}
        trackColor="var(--surface-secondary)"
      />
    </span>
  );
}

export function TicketPart({ ref }: Props) {
  const l10n = useL10n();
  const balance = useWatch(asyncDiamondProvider, knownBalance);
  // Read without watching, so a changed interval takes effect at the next render.
  const { ticketIntervalHours } = useProviderRef().read(abTestConfigProvider);
  // Close to the arrival the countdown is left out by passing undefined, and `TicketCharge`
  // decides what to show instead.
  const time = timeUntilNextTicket(useSeconds(), ticketIntervalHours);
  return (
    <span ref={ref} className={styles.part}>
      {l10n.freeTicket}
      <TicketImage width={s(21)} inverted={true} />
      {ticketText(balance)}
      <span className={styles.charge}>
        <TicketCharge
          balance={balance}
          countdown={isAboutToArrive(time) ? undefined : countdownText(time)}
        />
      </span>
    </span>
  );
}
