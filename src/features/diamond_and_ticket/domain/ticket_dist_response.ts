import {
  type ContestVoteItem,
  readContestVoteItem,
} from '@/features/contest/domain/contest_vote_item';
import { type Mission, missionOf } from '@/features/quest/domain/mission';
import {
  type JsonMap,
  jsonList,
  jsonMap,
  listAt,
  optionalFlagAt,
  optionalTextAt,
} from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';

/** A named gift of blue diamonds. */
export interface TicketInfo {
  readonly name: string;
  readonly count: number;
}

/** The day's login bonus. */
export interface TicketDistResponse {
  /** Whether this very request has granted it. */
  readonly supply?: boolean | undefined;
  readonly ticket?: readonly TicketInfo[] | undefined;
  /** When the diamonds expire, as a text in UTC. */
  readonly exp?: string | undefined;
  /** Cleared by coming back today. */
  readonly mission?: Mission | undefined;
  readonly voteItems?: readonly ContestVoteItem[] | undefined;
  /** Why nothing was granted. */
  readonly error?: string | undefined;
  /** All days on which the person has come, today included. */
  readonly loginDates?: readonly Date[] | undefined;
}

export function readTicketDistResponse(json: JsonMap): TicketDistResponse {
  // These are lists or not there at all: an empty answer is one without them.
  const listOf = <T>(key: string, read: (item: unknown) => T) =>
    key in json ? listAt(json, key, read) : undefined;
  return {
    supply: optionalFlagAt(json, 'supply'),
    ticket: listOf('ticket', readTicketInfo),
    exp: optionalTextAt(json, 'exp'),
    mission: missionOf(json),
    voteItems: listOf('vote_items', (item) => readContestVoteItem(jsonMap(item))),
    error: optionalTextAt(json, 'error'),
    loginDates: listOf('login_dates', (date) => parseDate(String(date))),
  };
}

function readTicketInfo(json: unknown): TicketInfo {
  const [name, count, ...rest] = jsonList(json).map(String);
  if (name === undefined || count === undefined || rest.length > 0 || !/^[+-]?\d+$/.test(count)) {
    throw new TypeError('Invalid ticket info format');
  }
  return { name, count: Number(count) };
}
