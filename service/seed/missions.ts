import type { RewardType } from '../world/wallet';

export type MissionType =
  | 'CREATE_THEME'
  | 'LEVEL_UP'
  | 'CONSECUTIVE_LOGIN'
  | 'EDIT_PROFILE'
  | 'FOLLOW'
  | 'FAVORITE'
  | 'REGISTER_CHARACTER'
  | 'POST'
  | 'SEND_CHAT';

/** A kind of quest. Its steps are sequential: each opens when the previous one is achieved. */
export interface MissionPlan {
  readonly type: MissionType;
  readonly reward: RewardType;
  readonly steps: readonly {
    readonly target: number;
    readonly diamonds: number;
    readonly inviteSlots?: number;
  }[];
}

export const missionPlans: readonly MissionPlan[] = [
  {
    type: 'EDIT_PROFILE',
    reward: 'EDIT_PROFILE_MISSION_BONUS',
    steps: [{ target: 1, diamonds: 5 }],
  },
  {
    type: 'CREATE_THEME',
    reward: 'CREATE_THEME_MISSION_BONUS',
    steps: [
      { target: 1, diamonds: 10 },
      { target: 5, diamonds: 15 },
      { target: 20, diamonds: 30 },
    ],
  },
  {
    type: 'FOLLOW',
    reward: 'FOLLOW_MISSION_BONUS',
    steps: [
      { target: 3, diamonds: 10 },
      { target: 10, diamonds: 15 },
    ],
  },
  {
    type: 'FAVORITE',
    reward: 'FAVORITE_MISSION_BONUS',
    steps: [
      { target: 5, diamonds: 10 },
      { target: 30, diamonds: 20 },
    ],
  },
  {
    type: 'POST',
    reward: 'POST_MISSION_BONUS',
    steps: [
      { target: 1, diamonds: 20 },
      { target: 10, diamonds: 30, inviteSlots: 1 },
      { target: 50, diamonds: 60, inviteSlots: 2 },
    ],
  },
  {
    type: 'REGISTER_CHARACTER',
    reward: 'REGISTER_CHARACTER_MISSION_BONUS',
    steps: [{ target: 2, diamonds: 30 }],
  },
  {
    type: 'SEND_CHAT',
    reward: 'SEND_CHAT_MISSION_BONUS',
    steps: [
      { target: 5, diamonds: 10 },
      { target: 50, diamonds: 20 },
    ],
  },
  {
    type: 'CONSECUTIVE_LOGIN',
    reward: 'CONSECUTIVE_LOGIN_MISSION_BONUS',
    steps: [
      { target: 3, diamonds: 15 },
      { target: 7, diamonds: 30 },
    ],
  },
  {
    type: 'LEVEL_UP',
    reward: 'LEVEL_UP_BONUS',
    steps: [
      { target: 3, diamonds: 20 },
      { target: 5, diamonds: 50 },
      { target: 10, diamonds: 80 },
    ],
  },
];

/** The blue diamonds for each level: more for every fifth, most for every tenth. */
export const levelRewards = Array.from({ length: 100 }, (_, index) => {
  const level = index + 1;
  return { level, diamond: level % 10 === 0 ? 100 : level % 5 === 0 ? 50 : 20 };
});

/** The experience points for each action. */
export const experience = {
  CREATE: 10,
  CREATE_THEME: 10,
  POST: 15,
  REGISTER_CHARACTER: 20,
  EDIT_PROFILE: 5,
  FOLLOW: 2,
  FAVORITE: 1,
  FAVORITE_RECEIVED: 2,
  COMMENT: 2,
  SEND_CHAT: 1,
} as const;

/** What seeded people have already achieved. */
export const seededProgress: readonly {
  readonly username: string;
  readonly score: number;
  /** The last level whose reward they have received. */
  readonly rewardedLevel: number;
  readonly loginDaysAgo: readonly number[];
  /** How often they have done it, and for how many steps they have received the reward. */
  readonly done: Readonly<
    Partial<Record<MissionType, readonly [count: number, paidSteps: number]>>
  >;
}[] = [
  {
    username: 'hana_draws',
    score: 1460,
    rewardedLevel: 9,
    loginDaysAgo: [12, 11, 9, 8, 7, 5, 4, 2, 1],
    done: {
      EDIT_PROFILE: [1, 1],
      CREATE_THEME: [6, 1],
      FOLLOW: [8, 1],
      FAVORITE: [29, 1],
      POST: [9, 1],
      REGISTER_CHARACTER: [3, 1],
      SEND_CHAT: [4, 0],
      LEVEL_UP: [12, 2],
    },
  },
];
