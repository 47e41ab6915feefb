export type MissionType =
  | 'themeGen'
  | 'level'
  | 'login'
  | 'editProfile'
  | 'follow'
  | 'like'
  | 'secondAvatar'
  | 'post'
  | 'chat';

type MissionState = 'locked' | 'ongoing' | 'achieved';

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

/** Whether it is achieved and its reward still waits. */
export function isReceivable({ missionState, rewardReceived }: Mission): boolean {
  return missionState === 'achieved' && !rewardReceived;
}

/** From 0 to 1. */
export function progressOf({ currentTimes, targetTimes }: Mission): number {
  return currentTimes >= targetTimes ? 1 : currentTimes / targetTimes;
}
