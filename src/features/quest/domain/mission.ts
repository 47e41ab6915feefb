import {
  flagAt,
  type JsonMap,
  mapAt,
  memberAt,
  numberAt,
  optionalNumberAt,
} from '@/shared/model/json';

/** The service's names of the tasks. */
const missionTypes = {
  CREATE_THEME: 'themeGen',
  LEVEL_UP: 'level',
  CONSECUTIVE_LOGIN: 'login',
  EDIT_PROFILE: 'editProfile',
  FOLLOW: 'follow',
  FAVORITE: 'like',
  REGISTER_CHARACTER: 'secondAvatar',
  POST: 'post',
  SEND_CHAT: 'chat',
} as const;

/** In this order missions are sorted, the last first. */
const missionStates = { LOCKED: 'locked', ONGOING: 'ongoing', ACHIEVED: 'achieved' } as const;

export type MissionType = (typeof missionTypes)[keyof typeof missionTypes];
export type MissionState = (typeof missionStates)[keyof typeof missionStates];

/** A quest with the user's progress. The service counts, the client only shows. */
export interface Mission {
  /** The reward is asked for by this id; a mission without one can only be shown. */
  readonly missionId?: number;
  readonly missionType: MissionType;
  /** Blue diamonds paid as reward. */
  readonly diamonds: number;
  readonly inviteSlots: number;
  readonly targetTimes: number;
  readonly currentTimes: number;
  readonly rewardReceived: boolean;
  readonly missionState: MissionState;
  /** The level to reach, for the level kind. */
  readonly level?: number;
}

export function readMission(json: JsonMap): Mission {
  return {
    missionId: wholeNumber(optionalNumberAt(json, 'mission_state_id')),
    missionType: memberAt(json, 'mission_type', missionTypes),
    diamonds: Math.trunc(numberAt(json, 'diamonds')),
    inviteSlots: Math.trunc(numberAt(json, 'invite_slots')),
    targetTimes: Math.trunc(numberAt(json, 'target_times')),
    currentTimes: Math.trunc(numberAt(json, 'current_times')),
    rewardReceived: flagAt(json, 'reward_received'),
    missionState: memberAt(json, 'status', missionStates),
    level: wholeNumber(optionalNumberAt(json, 'level')),
  };
}

/**
 * The quest that an action has just achieved, as it travels beside the action's answer. The action
 * itself has succeeded, so a quest that can't be read counts as none.
 */
export function missionOf(answer: JsonMap): Mission | undefined {
  try {
    return readMission(mapAt(answer, 'mission'));
  } catch {
    return undefined;
  }
}

function wholeNumber(value: number | undefined): number | undefined {
  return value === undefined ? undefined : Math.trunc(value);
}
