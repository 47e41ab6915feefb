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
  /** Identifies the quest when its reward is claimed; a mission without an id can only be shown. */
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

/** Whether it is completed and its reward not yet claimed. */
export function isReceivable({ missionState, rewardReceived }: Mission): boolean {
  return missionState === 'achieved' && !rewardReceived;
}

/** From 0 to 1. */
export function progressOf({ currentTimes, targetTimes }: Mission): number {
  return currentTimes >= targetTimes ? 1 : currentTimes / targetTimes;
}
