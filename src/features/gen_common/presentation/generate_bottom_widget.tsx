/*
 * Lays out a footer with whatever buttons the screen passes in and, on request, the user's balance
 * of diamonds and tickets below them.
 */
import type { ReactNode } from 'react';
import { HoldingDiamonds } from '@/features/diamond_and_ticket/presentation/holding_diamonds';
import styles from './generate_bottom_widget.module.css';

interface Props {
  /**
   * Off unless set, so a screen has to ask for the balance.
   */
  readonly showHoldingDiamonds?: boolean;
  readonly children: ReactNode;
}

/** The bar at the bottom of the generation screens. */
export function GenerateBottomWidget({ showHoldingDiamonds = false, children }: Props) {
  return (
    <footer className={styles.bar}>
      {children}
      {showHoldingDiamonds && <HoldingDiamonds horizontalPadding={0} showTicket={true} />}
    </footer>
  );
}
