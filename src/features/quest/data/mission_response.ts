import {
  flagAt,
  type JsonMap,
  mapAt,
  memberAt,
  numberAt,
  optionalNumberAt,
} from '@/shared/model/json';
import type { Mission } from '../domain/mission';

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

const missionStates = { LOCKED: 'locked', ONGOING: 'ongoing', ACHIEVED: 'achieved' } as const;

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
 * The quest that an action has just completed, which comes with the action's answer. The action
 * itself has succeeded, so an unreadable quest is ignored.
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
