/*
 * Provides the notifications as three lists: all, comments and mentions. Only the list of all is a
 * notifier that can change after it was fetched; the other two are plain fetches. In each of the
 * two, a failed answer is thrown and becomes the provider's error.
 */
import { peopleChangesProvider } from '@/features/profile/state/people_bus';
import { valueOrThrow } from '@/shared/domain/result';
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { hear } from '@/shared/model/hear';
import { asyncNotifierProvider, asyncProvider } from '@/state';
import {
  getAllNotifications,
  getCommentNotifications,
  getMentionNotifications,
} from '../data/notification_repository';
import type { NormalNotification } from '../domain/normal_notification';

/** Its follow buttons are updated by every follow and unfollow, wherever it was made. */
class AllNotificationsStateNotifier extends FetchedNotifier<readonly NormalNotification[]> {
  override build(): Promise<readonly NormalNotification[]> {
    // Listening starts before super.build(), so a follow made during the fetch isn't missed. Other
    // kinds of change are ignored. One person can have several rows, and all of them get the new
    // isFollow.
    hear(this.ref, peopleChangesProvider, (change) => {
      if (change.kind !== 'follow') return;
      const { username, isFollow } = change;
      this.change((all) =>
        all.map((one) => (one.username === username ? { ...one, isFollow } : one)),
      );
    });
    return super.build();
  }

  protected override fetch() {
    return getAllNotifications(this.ref);
  }
}

export const allNotificationsProvider = asyncNotifierProvider(
  () => new AllNotificationsStateNotifier(),
  { name: 'allNotificationsProvider' },
);

export const commentNotificationsProvider = asyncProvider(
  async (ref) => valueOrThrow(await getCommentNotifications(ref)),
  { name: 'commentNotificationsProvider' },
);

export const mentionNotificationsProvider = asyncProvider(
  async (ref) => valueOrThrow(await getMentionNotifications(ref)),
  { name: 'mentionNotificationsProvider' },
);
