import type { ContestVoteItem } from '@/features/contest/domain/contest_vote_item';
import type { Mission } from '@/features/quest/domain/mission';

/** A named gift of blue diamonds. */
export interface TicketInfo {
  readonly name: string;
  readonly count: number;
}

/** The day's login bonus. */
export interface TicketDistResponse {
  /** Whether this request was the one that has granted it. */
  readonly supply?: boolean | undefined;
  readonly ticket?: readonly TicketInfo[] | undefined;
  /** When the diamonds expire, as a string in UTC. */
  readonly exp?: string | undefined;
  /** The quest that today's login has completed. */
  readonly mission?: Mission | undefined;
  readonly voteItems?: readonly ContestVoteItem[] | undefined;
  /** Nothing was granted, because another account took today's bonus on this device. */
  readonly isTakenOnDevice?: boolean;
  /** All days on which the person logged in, today included. */
  readonly loginDates?: readonly Date[] | undefined;
}
