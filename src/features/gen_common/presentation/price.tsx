/*
 * Works out which currency a press costs and draws the result. The hook derives the price from the
 * watched balance and ticket table, and the component just displays what it is given, so both can
 * be used apart.
 */
import { SketchLogoIcon } from '@phosphor-icons/react/dist/csr/SketchLogo';
import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { TicketImage } from '@/shared/presentation/pictures/ticket_image';
import { s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import { requiredTickets } from '../domain/required_tickets';
import { ticketTableProvider } from '../state/ticket_table';
import styles from './price.module.css';

/** The price of a press: in tickets if the user has enough of them, else in diamonds. */
export interface PriceToPay {
  readonly kind: 'tickets' | 'diamonds';
  /**
   * Counted in the unit that kind names.
   */
  readonly amount: number;
}

/**
 * Payment is never split: if 2 tickets are required, a user with 2 pays tickets, and one with 1
 * pays the full price in diamonds. A balance that isn't known yet counts as 0 tickets.
 */
export function usePriceToPay(diamonds: number, modelId: number | undefined): PriceToPay {
  const balance = useWatch(asyncDiamondProvider, knownBalance);
  const tickets = requiredTickets(useWatch(ticketTableProvider), modelId, diamonds);
  return (balance?.hasTicketCount ?? 0) >= tickets
    ? { kind: 'tickets', amount: tickets }
    : { kind: 'diamonds', amount: diamonds };
}

export function Price({ price }: { readonly price: PriceToPay }) {
  return (
    <span className={styles.price}>
      {price.kind === 'tickets' ? (
        <TicketImage width={s(28)} inverted={false} />
      ) : (
        <SketchLogoIcon size={16} weight="bold" />
      )}
      {price.amount}
    </span>
  );
}
