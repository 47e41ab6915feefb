/*
 * Reads the user's items from the service's JSON and words the origin of a blue diamond grant for
 * display. The reward table ties both halves together: its keys are the names in the JSON, its
 * values form the RewardType union, and grantSource picks a text for each value. A login or rookie
 * grant carries no day of its own, so its day is worked out from its expiry.
 */
import {
  type CharacterRegisterLimit,
  readCharacterRegisterLimit,
} from '@/features/character/domain/character_list_response';
import {
  type ContestVoteItem,
  readContestVoteItem,
} from '@/features/contest/domain/contest_vote_item';
import type { L10n } from '@/gen_l10n/l10n';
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
import { parseDate } from '@/shared/utils/dates';

/** Where blue diamonds came from. */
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
 * Derived from the table, so a new entry there widens the union and also needs a case in
 * grantSource.
 */
export type RewardType = (typeof rewardTypes)[keyof typeof rewardTypes];

/** One grant of blue diamonds. */
export interface BlueDiamond {
  readonly exp: Date;
  readonly count: number;
  readonly rewardType: RewardType;
}

/** What the user owns, item by item. */
export interface ItemBag {
  readonly blueDiamond: readonly BlueDiamond[];
  /** Orange diamonds. */
  readonly ticketSuper: number;
  /** Free tickets. */
  readonly dailyTicket: number;
  readonly voteItemList: readonly ContestVoteItem[];
  readonly characterRegisterLimit: CharacterRegisterLimit;
}

/**
 * Only the list of blue diamonds may be absent, which gives an empty list. The other members are
 * read as required, and fractions of the counts are cut off.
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

/**
 * The JSON holds the key of the table, such as LOGIN_BONUS, and the grant gets its value,
 * loginBonus.
 */
function readBlueDiamond(json: JsonMap): BlueDiamond {
  return {
    exp: parseDate(textAt(json, 'exp')),
    count: Math.trunc(numberAt(json, 'count')),
    rewardType: memberAt(json, 'reward_type', rewardTypes),
  };
}

/** Bonuses of a day can be spent for so long, which tells the day that they are from. */
const bonusLifetime = 72 * 60 * 60 * 1000;

/** What a grant of blue diamonds was for. */
export function grantSource({ exp, rewardType }: BlueDiamond, l10n: L10n): string {
  // There is no default: the cases cover the whole union, so under strict null checks a reward
  // type without a case fails to compile instead of yielding undefined.
  switch (rewardType) {
    case 'loginBonus':
    case 'rookieBonus': {
      // Steps back 72 hours from the expiry: a grant that expires on 12 October at 00:00 UTC is
      // from 9 October at 00:00 UTC. This holds only while bonusLifetime equals the lifetime that
      // the service gives.
      const day = new Date(exp.getTime() - bonusLifetime);
      // The month counts from 0, hence the 1 added, which gives "10/9" here. The UTC getters keep
      // the day the same in every time zone of the device.
      return l10n.freeDistribution(`${day.getUTCMonth() + 1}/${day.getUTCDate()}`);
    }
    case 'levelUpBonus':
      return l10n.questCompletionReward(l10n.levelUp);
    case 'followMissionBonus':
      return l10n.questCompletionReward(l10n.follow);
    case 'favoriteMissionBonus':
      return l10n.questCompletionReward(l10n.likes);
    case 'createThemeMissionBonus':
      return l10n.questCompletionReward(l10n.createIllustrationWithThemeFeature);
    case 'postMissionBonus':
      return l10n.questCompletionReward(l10n.post);
    case 'registerCharacterMissionBonus':
      return l10n.questCompletionReward(l10n.ocRegistration);
    case 'sendChatMissionBonus':
      return l10n.questCompletionReward(l10n.chat);
    case 'editProfileMissionBonus':
      return l10n.questCompletionReward(l10n.questEditProfile);
    case 'consecutiveLoginMissionBonus':
      return l10n.questCompletionReward(l10n.consecutiveLogin);
    // The inviting and the invited side share one text.
    case 'postInviterMissionBonus':
    case 'postInviteeMissionBonus':
      return l10n.inviteReward;
  }
}
