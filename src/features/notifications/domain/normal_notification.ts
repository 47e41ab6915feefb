import type { RefundHistory } from '@/features/diamond_and_ticket/domain/refund_history';

/**
 * Something that others or the service did and that concerns the signed-in person. The flags say
 * what it was; the backend may set several.
 */
export interface NormalNotification {
  /** Empty for all mentions, so it is no unique key. */
  readonly id: string;
  readonly time: string;

  /** Who did it. */
  readonly username: string;
  readonly name: string;
  /** Addresses of their picture, large and small. Or those of a character made from a picture. */
  readonly avatar: readonly string[];
  /** Whether the signed-in person follows them. */
  readonly isFollow: boolean;

  /** Empty if it isn't about a post. */
  readonly pictureId: string;
  /**
   * Addresses of the post's picture, large and small. For a collection, one for each latest post.
   */
  readonly s3: readonly string[];

  readonly follow: boolean;
  /** Set together with `follow`: they joined through the person's invitation. */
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
  /** The number of the reason for a warning. Remote configuration has the texts. */
  readonly banFreezeCause: number | undefined;

  readonly refundHistory: RefundHistory | undefined;

  readonly isAvatarCreated: boolean;
  readonly characterFromImage: boolean;
  readonly characterFromImageFailed: boolean;
  readonly characterId: number | undefined;
}
