import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { appAsyncAction } from '@/shared/utils/app_async_action';
import type { Ref } from '@/state';
import { getProfile } from '../state/accounts';
import { followMissionProvider } from '../state/follow_events';
import { type FollowTarget, toggleFollow } from '../state/relations';

interface FollowOptions extends Pick<FollowTarget, 'eventProperties'> {
  readonly username: string;
  /** As it stands before the call. */
  readonly isFollow: boolean;
  readonly isMe: boolean;
}

/**
 * Follows or unfollows somebody of whom the caller doesn't know whether their account is private.
 * A private stranger's page opens instead: asking to follow is a step of its own. Gives whether
 * the follow has changed.
 */
export async function onFollow(
  context: BuildContext,
  ref: Ref,
  { username, isFollow, isMe, eventProperties }: FollowOptions,
): Promise<boolean> {
  if (isMe) return false;
  const user = await getProfile(ref, username).catch(() => 'unknown' as const);
  if (user === 'unknown') {
    if (context.mounted) showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
    return false;
  }
  if (isFollow || !user.isPrivate) {
    const relation = { isFollow, isRequested: false, isPrivate: false };
    return changeFollow(context, ref, { username, ...relation, eventProperties });
  }
  if (context.mounted) void context.router.push(UserRouteRoute({ username, fromLink: false }));
  return false;
}

/** Toggles a follow, and tells of a failure or of the quest that it has achieved. */
export async function changeFollow(
  context: BuildContext,
  ref: Ref,
  target: FollowTarget,
): Promise<boolean> {
  const change = toggleFollow(ref, target);
  await appAsyncAction(context, ref, change, {
    onSuccess: () => void showFollowMission(context, ref),
  });
  return (await change).ok;
}

/** Several screens may ask; the first takes the quest, so that it is congratulated on once. */
export function showFollowMission(context: BuildContext, ref: Ref): Promise<void> {
  const mission = ref.read(followMissionProvider);
  ref.notifier(followMissionProvider).set(undefined);
  return showMissionClearDialog(context, ref, mission, 500);
}
