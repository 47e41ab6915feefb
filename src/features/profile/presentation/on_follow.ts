import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { getProfile } from '../state/accounts';
import { type FollowTarget, toggleFollow } from '../state/relations';

interface FollowOptions extends Pick<FollowTarget, 'eventProperties'> {
  readonly username: string;
  /** The state before the call. */
  readonly isFollow: boolean;
  readonly isMe: boolean;
  /** In milliseconds: when to congratulate on a quest that the follow has completed. */
  readonly missionDelay?: number | undefined;
}

/**
 * Follows or unfollows somebody when the caller doesn't know whether their account is private. For
 * a private account that isn't followed yet it opens their page instead, where one can send a
 * request. Returns whether the follow has changed.
 */
export async function onFollow(
  context: BuildContext,
  ref: Ref,
  { username, isFollow, isMe, eventProperties, missionDelay }: FollowOptions,
): Promise<boolean> {
  if (isMe) return false;
  const user = await getProfile(ref, username).catch(() => 'unknown' as const);
  if (user === 'unknown') {
    showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
    return false;
  }
  if (isFollow || !user.isPrivate) {
    const relation = { isFollow, isRequested: false, isPrivate: false };
    return changeFollow(context, ref, { username, ...relation, eventProperties }, missionDelay);
  }
  void context.push(UserRouteRoute({ username }));
  return false;
}

/** Toggles a follow, and shows a failure or the quest that it has completed. */
export async function changeFollow(
  context: BuildContext,
  ref: Ref,
  target: FollowTarget,
  missionDelay = 100,
): Promise<boolean> {
  const followed = await toggleFollow(ref, target);
  if (followed.ok) void showMissionClearDialog(context, ref, followed.value, missionDelay);
  else showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
  return followed.ok;
}
