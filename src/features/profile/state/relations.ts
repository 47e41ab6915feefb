import { usersCharactersProvider } from '@/features/character/state/users_characters';
import type { Mission } from '@/features/quest/domain/mission';
import type { EventProperties } from '@/platform/cloud/analytics';
import { failure, type Result, success } from '@/shared/domain/result';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { requestFollowChange } from '../data/people_repository';
import { type FollowState, notFollowing, toggled } from '../domain/relation';
import { accountProvider } from './accounts';
import { refreshMyProfile } from './my_profile';
import { publishPersonChange } from './people_bus';

export interface FollowTarget extends FollowState {
  readonly username: string;
  readonly isPrivate: boolean;
  /** Additional properties of the analytics event. */
  readonly eventProperties?: EventProperties;
}

/**
 * Follows somebody or sends a request, or undoes either. Optimistic. One request is in flight per
 * person: further calls are ignored. Returns the quest that the follow has completed, if any.
 */
export async function toggleFollow(
  ref: Ref,
  target: FollowTarget,
): Promise<Result<Mission | undefined>> {
  const { username, isPrivate, isFollow, isRequested } = target;
  const before = { isFollow, isRequested };
  const change = isFollow || isRequested ? 'unfollow' : 'follow';
  const answer = await ref
    .read(requestsInFlightProvider)
    .sendOrDrop(`follow ${username}`, () => {
      tellFollow(ref, username, toggled(before, isPrivate));
      return requestFollowChange(ref, change, username);
    })
    ?.catch(failure);
  if (answer === undefined) return success(undefined);

  if (answer.ok) reloadBothProfiles(ref, username);
  const state = answer.ok ? answer.value.state : before;
  // Also if it is the expected one: what was loaded meanwhile may still show the old one.
  tellFollow(ref, username, state);
  if (!answer.ok) return answer;
  if (state.isFollow) ref.read(amplitudeServiceProvider).logEvent('follow', target.eventProperties);
  return success(answer.value.mission);
}

/** Publishes a block that the backend has accepted. It also ends the follow. */
export function tellBlock(ref: Ref, username: string, isBlocking: boolean): void {
  reloadBothProfiles(ref, username);
  if (isBlocking) tellFollow(ref, username, notFollowing);
  publishPersonChange(ref, { kind: 'block', username, isBlocking });
}

function tellFollow(ref: Ref, username: string, state: FollowState): void {
  publishPersonChange(ref, { kind: 'follow', username, ...state });
}

/** Called before the event, so that the reloading profiles are subscribed to it. */
function reloadBothProfiles(ref: Ref, username: string): void {
  ref.invalidate(accountProvider(username));
  // Some characters are for followers only.
  ref.invalidate(usersCharactersProvider(username));
  refreshMyProfile(ref);
}
