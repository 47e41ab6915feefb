import {
  type RefundHistory,
  refundItemOf,
} from '@/features/diamond_and_ticket/domain/refund_history';
import type { L10n } from '@/gen_l10n/l10n';
import type { NormalNotification } from './normal_notification';

/** The sentence of a row, which continues after the person's name. The first flag set decides. */
export function buildNotificationText(
  notification: NormalNotification,
  l10n: L10n,
  isMentionReleased: boolean,
): string {
  const { refundHistory, commentBody } = notification;
  const quote = commentBody === '' ? '' : `: ${commentBody}`;
  if (refundHistory) return refundText(refundHistory, l10n);
  if (notification.follow) return notification.invite ? l10n.invited : l10n.startedFollowingYou;
  if (notification.favorite) return l10n.likedYourPics;
  if (notification.comment) return `${l10n.commentedOnYourPics}${quote || fullStop(l10n)}`;
  if (notification.collection) return l10n.collectionCuratorInvitation;
  if (notification.topPicture)
    return l10n.notificationTextRankin(notification.topPictureOrder ?? 0);
  if (notification.isRestrict) return l10n.mayBeSuspendedOneLine;
  if (isMentionReleased) {
    if (notification.isMentionComment) return `${l10n.notificationMentionComment}${quote}`;
    if (notification.isMentionPicture) return l10n.notificationMentionPost;
  }
  if (notification.isAvatarCreated) return l10n.avatarCreatedNotify;
  if (notification.isPostOfInvitee) return l10n.clearedInviteMission;
  if (notification.characterFromImage) return l10n.avatarCreatedNotify;
  if (notification.characterFromImageFailed) return l10n.avatarCreationFailedNotify;
  return '';
}

function fullStop({ localeName }: L10n): string {
  return localeName === 'ja' || localeName === 'zh' ? '。' : '.';
}

function refundText(refund: RefundHistory, l10n: L10n): string {
  const orange = refund.totalSuper + refund.totalGoogleSuper;
  switch (refundItemOf(refund)) {
    case 'blueAndOrangeDiamond':
      return l10n.refundedBlueAndOrangeDiamond(refund.totalExp, orange);
    case 'blueDiamond':
      return l10n.refundedBlueDiamond(refund.totalExp);
    case 'orangeDiamond':
      return l10n.refundedOrangeDiamond(orange);
    case 'freeTicket':
      return l10n.refundedFreeTicket(refund.totalDaily);
    case 'nothing':
      return '';
  }
}
