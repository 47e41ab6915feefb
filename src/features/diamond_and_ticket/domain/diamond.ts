/** What the user holds, as the service says. The client never adds to it or takes from it. */
export interface Diamond {
  /** Blue diamonds: granted free, they expire. */
  readonly expDiamondCount: number;
  /** Orange diamonds: they don't expire. */
  readonly superDiamondCount: number;
  /** Free tickets, and the most that can be held. */
  readonly hasTicketCount: number;
  readonly maxTicketCount: number;
}
