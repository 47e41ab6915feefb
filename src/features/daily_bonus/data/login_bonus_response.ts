/*
 * Turns the JSON answer to a login bonus request into a typed bonus. A list whose key is absent
 * stays undefined, but one whose key is present must be readable, or the whole reading throws. The
 * error text is only compared with one known code, which sets isTakenOnDevice.
 */
import { readContestVoteItem } from '@/features/contest/data/contest_vote_item_response';
import { missionOf } from '@/features/quest/data/mission_response';
import {
  type JsonMap,
  jsonList,
  jsonMap,
  listAt,
  optionalFlagAt,
  optionalTextAt,
} from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';
import type { TicketDistResponse, TicketInfo } from '../domain/ticket_dist_response';

const takenByAnotherUser = 'ALREADY_TAKEN_BY_ANOTHER_USER_FROM_SAME_DEVICE';

export function readTicketDistResponse(json: JsonMap): TicketDistResponse {
  // The service leaves out empty lists.
  const listOf = <T>(key: string, read: (item: unknown) => T) =>
    key in json ? listAt(json, key, read) : undefined;
  return {
    supply: optionalFlagAt(json, 'supply'),
    ticket: listOf('ticket', readTicketInfo),
    exp: optionalTextAt(json, 'exp'),
    mission: missionOf(json),
    voteItems: listOf('vote_items', (item) => readContestVoteItem(jsonMap(item))),
    isTakenOnDevice: optionalTextAt(json, 'error') === takenByAnotherUser,
    loginDates: listOf('login_dates', (date) => parseDate(String(date))),
  };
}

function readTicketInfo(json: unknown): TicketInfo {
  // A gift is a pair such as ['Login Bonus', '10']. Making both parts strings lets the count come
  // as 10 or '10'.
  const [name, count, ...rest] = jsonList(json).map(String);
  if (name === undefined || count === undefined || rest.length > 0 || !/^[+-]?\d+$/.test(count)) {
    throw new TypeError('Invalid ticket info format');
  }
  return { name, count: Number(count) };
}
