import { refreshMyProfile } from '@/features/profile/state/my_profile';
import { valueOrThrow } from '@/shared/domain/result';
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { asyncNotifierProvider, type Ref } from '@/state';
import {
  answerFollowRequest,
  getReceivedFollowRequests,
} from '../data/received_follow_requests_repository';
import type { FollowRequestingUser } from '../domain/follow_requesting_user';

class FollowRequests extends FetchedNotifier<readonly FollowRequestingUser[]> {
  protected override fetch() {
    return getReceivedFollowRequests(this.ref);
  }

  markAccepted(username: string): void {
    this.change((users) =>
      users.map((user) => (user.username === username ? { ...user, isAccepted: true } : user)),
    );
  }

  remove(username: string): void {
    this.change((users) => users.filter((user) => user.username !== username));
  }
}

export const followRequestsProvider = asyncNotifierProvider(() => new FollowRequests(), {
  name: 'followRequestsProvider',
});

/** The new follower stays in the list. Throws on failure. */
export async function acceptFollowRequest(ref: Ref, username: string): Promise<void> {
  valueOrThrow(await answerFollowRequest(ref, 'accept', username));
  ref.notifier(followRequestsProvider).markAccepted(username);
  refreshMyProfile(ref);
}

export async function declineFollowRequest(ref: Ref, username: string): Promise<void> {
  valueOrThrow(await answerFollowRequest(ref, 'decline', username));
  ref.notifier(followRequestsProvider).remove(username);
}
