/** The user's balance, as reported by the service. The client never changes it by itself. */
export interface Diamond {
  /** Blue diamonds: granted free, they expire. */
  readonly expDiamondCount: number;
  /** Orange diamonds: they don't expire. */
  readonly superDiamondCount: number;
  /** Free tickets, and the most that can be held. */
  readonly hasTicketCount: number;
  readonly maxTicketCount: number;
}
