import type { RefundHistory } from '@/features/diamond_and_ticket/domain/refund_history';

/**
 * What others or the service did that concerns the signed-in person. Its flags say what it was; the
 * backend may set several.
 */
export interface NormalNotification {
  /** Empty for every mention, so it tells no two apart. */
  readonly id: string;
  readonly time: string;

  /** Who did it. */
  readonly username: string;
  readonly name: string;
  /** Their picture, large and small. For a character made from a picture, the character's. */
  readonly avatar: readonly string[];
  /** Whether the signed-in person follows them. */
  readonly isFollow: boolean;

  /** Empty where no post is concerned. */
  readonly pictureId: string;
  /** The post's picture, large and small. For a collection, one picture of each latest post. */
  readonly s3: readonly string[];

  readonly follow: boolean;
  /** Together with `follow`: they have joined by the person's invitation. */
  readonly invite: boolean;
  readonly isPostOfInvitee: boolean;
  readonly favorite: boolean;
  readonly comment: boolean;
  readonly commentBody: string;
  readonly isMentionPicture: boolean;
  readonly isMentionComment: boolean;

  readonly collection: boolean;
  readonly collectionId: string | undefined;

  readonly topPicture: boolean;
  readonly topPictureOrder: number | undefined;
  readonly topPictureLeagueId: number | undefined;

  readonly isRestrict: boolean;
  readonly warningType: number | undefined;
  readonly restrictUntil: string | undefined;
  /** The number of the reason for a warning, which remote configuration puts into words. */
  readonly banFreezeCause: number | undefined;

  readonly refundHistory: RefundHistory | undefined;

  readonly isAvatarCreated: boolean;
  readonly characterFromImage: boolean;
  readonly characterFromImageFailed: boolean;
  readonly characterId: number | undefined;
}
