import { refundItemOf } from '@/features/diamond_and_ticket/domain/refund_history';
import type { NormalNotification } from './normal_notification';

/** What stands before a row's sentence. */
export type NotificationLead = 'service' | 'person' | 'none';

/** What stands after it. */
export type NotificationEnd =
  'follow' | 'collection' | 'warning' | 'reward' | 'surprise' | 'character' | 'post' | 'none';

/** A refund of nothing has no row. */
export function hasRow({ refundHistory }: NormalNotification): boolean {
  return refundHistory === undefined || refundItemOf(refundHistory) !== 'nothing';
}

export function leadOf(notification: NormalNotification): NotificationLead {
  const { refundHistory, characterFromImage, characterFromImageFailed } = notification;
  if (refundHistory || characterFromImage || characterFromImageFailed) return 'service';
  return notification.isRestrict || notification.isAvatarCreated ? 'none' : 'person';
}

/** Whether the sentence begins with the name of who did it. */
export function hasName(notification: NormalNotification): boolean {
  return leadOf(notification) === 'person' && !notification.topPicture;
}

export function endOf(notification: NormalNotification): NotificationEnd {
  if (notification.refundHistory || notification.characterFromImageFailed) return 'none';
  if (notification.follow) return notification.invite ? 'none' : 'follow';
  if (notification.collection) return 'collection';
  if (notification.isRestrict) return 'warning';
  if (notification.isPostOfInvitee) return 'reward';
  if (notification.isAvatarCreated) return 'surprise';
  return notification.characterFromImage ? 'character' : 'post';
}
