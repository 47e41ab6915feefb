import type { Emblem } from '@/features/profile/domain/emblem';
import type { Identifiable } from '@/shared/model/paged_async_value';
import type { SensitiveCode } from './sensitive_code';

/** A published picture, as the signed-in person sees it. */
export interface Post extends Identifiable {
  readonly pictureId: string;
  readonly userName: string;
  readonly isMe: boolean;
  /** The author's display name; it may be empty. */
  readonly name: string;
  readonly avatar: readonly string[];
  readonly s3: readonly string[];
  readonly caption: string;
  readonly createdAt: Date;
  /** The microseconds of `createdAt`, which a `Date` can't hold: 0 to 999. */
  readonly createdAtMicroseconds: number;
  readonly favoriteCount: number;
  readonly isFavorite: boolean;
  readonly themeName?: string | undefined;
  readonly themeId?: string | undefined;
  readonly isFollow: boolean;
  readonly isI2i: boolean;
  readonly sensitiveCode: SensitiveCode;
  readonly model: number;
  /** The service's code of a `PromptPublicationRange`. */
  readonly promptStatus: number;
  readonly prompt: string;
  readonly isPinned?: boolean | undefined;
  readonly pinnedOrder?: number | undefined;
  /** Only set in a ranking. */
  readonly rank?: number;
  readonly isStyleTransfer: boolean;
  readonly isVotedToday?: boolean | undefined;
  /** Empty for a post that isn't in a contest. */
  readonly contestId: string;
  readonly contestPoint: number;
  readonly emblemData?: readonly Emblem[] | undefined;
}

/** The picture in full size. */
export function originalUrlOf({ s3 }: Post): string {
  return s3[0] ?? '';
}

/** The compressed picture, shown in lists and on the post's page. */
export function previewUrlOf({ s3 }: Post): string {
  return s3[1] ?? s3[0] ?? '';
}

export function avatarUrlOf({ avatar }: Post): string {
  return avatar[1] ?? avatar[0] ?? '';
}

/** `loaded` with the identity, pictures, moderation and pin of `listed`. */
export function copyWithBasicData(loaded: Post, listed: Post): Post {
  const { pictureId, contentId, userName, name, avatar, s3 } = listed;
  const { sensitiveCode, promptStatus, isPinned, pinnedOrder, contestId } = listed;
  return {
    ...loaded,
    ...{ pictureId, contentId, userName, name, avatar, s3 },
    ...{ sensitiveCode, promptStatus, isPinned, pinnedOrder, contestId },
  };
}
