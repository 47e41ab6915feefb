/*
 * Holds the received follow requests and sends the answers to them. The list is changed only after
 * the server has answered, so a failed request leaves it as it was.
 */
import { refreshMyProfile } from '@/features/profile/state/my_profile';
import { valueOrThrow } from '@/shared/domain/result';
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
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

/**
 * The first answer to a request counts. A new follower stays in the list. Throws on failure, also if
 * the request was withdrawn.
 */
export async function answerOnce(
  ref: Ref,
  answer: 'accept' | 'decline',
  username: string,
): Promise<void> {
  // The key names the person but not the answer, so an accept and a decline for the same person
  // exclude each other while one is in flight. The dropped one yields undefined and ends below
  // without an error.
  const sent = await ref
    .read(requestsInFlightProvider)
    .sendOrDrop(`follow request of ${username}`, () => answerFollowRequest(ref, answer, username));
  if (sent === undefined) return;
  const outcome = valueOrThrow(sent);
  const requests = ref.notifier(followRequestsProvider);
  if (answer === 'accept' && outcome === 'answered') {
    requests.markAccepted(username);
    refreshMyProfile(ref);
    return;
  }
  // Reached by a decline, and by either answer if the request is gone. Removing comes before
  // throwing, so the outdated row disappears although the caller gets an error.
  requests.remove(username);
  if (outcome === 'gone') throw new Error('The follow request was withdrawn');
}
