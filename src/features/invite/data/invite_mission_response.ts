/*
 * Turns the service's JSON for an invitation into an `InviteMission`. The strict reader lets its
 * errors through, while the one for a finished post replaces them with undefined.
 */
import {
  flagAt,
  integerAt,
  type JsonMap,
  mapAt,
  memberAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';
import type { InviteMission } from '../domain/invite_mission';

const statuses = { ONGOING: 'ongoing', ACHIEVED: 'achieved' } as const;

export function readInviteMission(json: JsonMap): InviteMission {
  return {
    id: integerAt(json, 'id'),
    status: memberAt(json, 'status', statuses),
    rewardReceived: flagAt(json, 'reward_received'),
    isInviter: flagAt(json, 'is_inviter'),
    diamonds: integerAt(json, 'diamonds'),
    invitee: optionalTextAt(json, 'invitee'),
    exp: parseDate(textAt(json, 'exp')),
  };
}

/**
 * The invitation that a post has completed. The post itself has succeeded, so an unreadable one is
 * ignored.
 */
export function inviteMissionOf(answer: JsonMap): InviteMission | undefined {
  // Finding the map and reading its fields both happen inside the try, so one bad field drops the
  // whole invitation.
  try {
    return readInviteMission(mapAt(answer, 'invite_mission'));
  } catch {
    return undefined;
  }
}
