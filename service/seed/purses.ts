/*
 * Gives two people their starting diamonds, as one orange balance and separate lots of blue ones
 * that expire.
 */
import type { RewardType } from '../world/wallet';

interface SeededPurse {
  readonly username: string;
  /**
   * A plain total, without source or expiry.
   */
  readonly orange: number;
  /** Blue diamonds: their source, their number and the hours until they expire. */
  readonly blue: readonly (readonly [RewardType, count: number, hours: number])[];
}

/**
 * The 13 blue lots of 'hana_draws' have different sources, run from the earliest expiry to the
 * latest, and add up to 315.
 */
export const seededPurses: readonly SeededPurse[] = [
  {
    username: 'hana_draws',
    orange: 1240,
    blue: [
      ['LOGIN_BONUS', 20, 28],
      ['ROOKIE_BONUS', 30, 30],
      ['LEVEL_UP_BONUS', 50, 40],
      ['FOLLOW_MISSION_BONUS', 10, 44],
      ['FAVORITE_MISSION_BONUS', 10, 48],
      ['CREATE_THEME_MISSION_BONUS', 15, 52],
      ['POST_MISSION_BONUS', 20, 56],
      ['REGISTER_CHARACTER_MISSION_BONUS', 30, 60],
      ['SEND_CHAT_MISSION_BONUS', 10, 64],
      ['EDIT_PROFILE_MISSION_BONUS', 5, 68],
      ['CONSECUTIVE_LOGIN_MISSION_BONUS', 15, 72],
      ['POST_INVITER_MISSION_BONUS', 50, 80],
      ['POST_INVITEE_MISSION_BONUS', 50, 90],
    ],
  },
  { username: 'velmora_staff', orange: 5000, blue: [['LOGIN_BONUS', 20, 72]] },
];
