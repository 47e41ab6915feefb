import { integerAt, type JsonMap, optionalIntegerAt } from '@/shared/model/json';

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

export function readDiamond(json: JsonMap): Diamond {
  return {
    expDiamondCount: integerAt(json, 'exp'),
    superDiamondCount: integerAt(json, 'super'),
    hasTicketCount: optionalIntegerAt(json, 'ticket') ?? 0,
    maxTicketCount: optionalIntegerAt(json, 'ticket_max') ?? 3,
  };
}
