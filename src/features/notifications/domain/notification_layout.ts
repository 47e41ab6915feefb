import { refundItemOf } from '@/features/diamond_and_ticket/domain/refund_history';
import type { NormalNotification } from './normal_notification';

/** What a row shows before its sentence. */
export type NotificationLead = 'service' | 'person' | 'none';

/** What a row shows after its sentence. */
export type NotificationEnd =
  'follow' | 'collection' | 'warning' | 'reward' | 'surprise' | 'character' | 'post' | 'none';

/** A refund of nothing is not shown. */
export function hasRow({ refundHistory }: NormalNotification): boolean {
  return refundHistory === undefined || refundItemOf(refundHistory) !== 'nothing';
}

export function leadOf(notification: NormalNotification): NotificationLead {
  const { refundHistory, characterFromImage, characterFromImageFailed } = notification;
  if (refundHistory || characterFromImage || characterFromImageFailed) return 'service';
  return notification.isRestrict || notification.isAvatarCreated ? 'none' : 'person';
}

/** Whether the sentence starts with the person's name. */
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
