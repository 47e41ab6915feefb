import { onUpdateFollowStreamProvider } from '@/features/profile/state/follow_events';
import { valueOrThrow } from '@/shared/domain/result';
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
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
    const stop = this.ref
      .watch(onUpdateFollowStreamProvider)
      .add(({ username, isFollow }) =>
        this.change((all) =>
          all.map((one) => (one.username === username ? { ...one, isFollow } : one)),
        ),
      );
    this.ref.onDispose(stop);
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
