/** A refund for a picture that the service could not complete, shown in a notification. */
export interface RefundHistory {
  readonly totalExp: number;
  readonly totalSuper: number;
  /** Also orange diamonds: the service counts them separately. */
  readonly totalGoogleSuper: number;
  readonly totalDaily: number;
}

export type RefundItem =
  'blueAndOrangeDiamond' | 'blueDiamond' | 'orangeDiamond' | 'freeTicket' | 'nothing';

export function refundItemOf(refund: RefundHistory): RefundItem {
  const hasBlue = refund.totalExp > 0;
  const hasOrange = refund.totalSuper + refund.totalGoogleSuper > 0;
  if (hasBlue) return hasOrange ? 'blueAndOrangeDiamond' : 'blueDiamond';
  if (hasOrange) return 'orangeDiamond';
  return refund.totalDaily > 0 ? 'freeTicket' : 'nothing';
}
