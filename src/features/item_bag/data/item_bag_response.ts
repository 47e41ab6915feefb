/*
 * Turns the service's JSON into an `ItemBag`. `readItemBag` reads the whole answer and hands each
 * grant of blue diamonds to `readBlueDiamond`, while vote items and the character limit go to the
 * readers of their own features.
 */
import { readCharacterRegisterLimit } from '@/features/character/data/character_response';
import { readContestVoteItem } from '@/features/contest/data/contest_vote_item_response';
import {
  type JsonMap,
  jsonMap,
  listAt,
  mapAt,
  memberAt,
  numberAt,
  optionalListAt,
  textAt,
} from '@/shared/model/json';
import { parseDate, parseUtcDate } from '@/shared/utils/dates';
import type { BlueDiamond, ItemBag } from '../domain/item_bag';

/** The service's names for the reasons of a grant. */
const rewardTypes = {
  LOGIN_BONUS: 'loginBonus',
  ROOKIE_BONUS: 'rookieBonus',
  LEVEL_UP_BONUS: 'levelUpBonus',
  FOLLOW_MISSION_BONUS: 'followMissionBonus',
  FAVORITE_MISSION_BONUS: 'favoriteMissionBonus',
  CREATE_THEME_MISSION_BONUS: 'createThemeMissionBonus',
  POST_MISSION_BONUS: 'postMissionBonus',
  REGISTER_CHARACTER_MISSION_BONUS: 'registerCharacterMissionBonus',
  SEND_CHAT_MISSION_BONUS: 'sendChatMissionBonus',
  EDIT_PROFILE_MISSION_BONUS: 'editProfileMissionBonus',
  CONSECUTIVE_LOGIN_MISSION_BONUS: 'consecutiveLoginMissionBonus',
  POST_INVITER_MISSION_BONUS: 'postInviterMissionBonus',
  POST_INVITEE_MISSION_BONUS: 'postInviteeMissionBonus',
} as const;

/**
 * A missing `ticket_exp` gives an empty list of grants. Counts lose any fraction, so 3.0 and 3.7
 * both become 3.
 */
export function readItemBag(json: JsonMap): ItemBag {
  return {
    blueDiamond:
      optionalListAt(json, 'ticket_exp', (grant) => readBlueDiamond(jsonMap(grant))) ?? [],
    ticketSuper: Math.trunc(numberAt(json, 'ticket_super')),
    dailyTicket: Math.trunc(numberAt(json, 'daily_ticket')),
    voteItemList: listAt(json, 'vote_item_list', (item) => readContestVoteItem(jsonMap(item))),
    characterRegisterLimit: readCharacterRegisterLimit(mapAt(json, 'character_register_limit_v2')),
  };
}

export function readBlueDiamond(json: JsonMap): BlueDiamond {
  // The same text is parsed twice because the two dates serve different ends: `exp` is formatted
  // for the user, while `grantSource` takes the UTC fields of `expAsReceived` to find the day of a
  // daily bonus.
  return {
    exp: parseDate(textAt(json, 'exp')),
    expAsReceived: parseUtcDate(textAt(json, 'exp')),
    count: Math.trunc(numberAt(json, 'count')),
    rewardType: memberAt(json, 'reward_type', rewardTypes),
  };
}
