/** What the service gave back for a picture that it could not complete; a notification tells of it. */
export interface RefundHistory {
  readonly totalExp: number;
  readonly totalSuper: number;
  /** Orange diamonds too: the service keeps them apart. */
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
