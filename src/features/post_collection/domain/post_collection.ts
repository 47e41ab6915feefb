import type { AppUser } from '@/features/profile/domain/app_user';
import type { Identifiable } from '@/shared/model/paged_async_value';
import type { PostCollectionCollectorRole } from './collector_role';

/** What people write about a collection. */
export interface CollectionTexts {
  readonly name: string;
  readonly caption: string;
}

export interface CollectionSummary extends CollectionTexts, Identifiable {
  readonly postCollectionId: string;
  /** Newest first. */
  readonly latestPostImageUrls: readonly string[];
}

/** A named set of posts that several people keep, as the signed-in person sees it. */
export interface PostCollection extends CollectionSummary {
  readonly pictureCount: number;
  readonly collectorCount: number;
  /** The collectors to show first. Only the details of a collection include them. */
  readonly highCollectors: readonly PostCollectionCollector[] | undefined;
  readonly myRole: PostCollectionCollectorRole;
}

export interface PostCollectionCollector extends Identifiable {
  readonly username: string;
  readonly name: string;
  readonly iconUrls: readonly string[];
  readonly role: PostCollectionCollectorRole;
}

/** One of the person's collections, in the list to which a post can be added. */
export interface PostCollectionWhenAddPost extends CollectionSummary {
  readonly isAlreadyAdded: boolean;
}

/** An invitation that the person has not answered. Its id is that of the collection. */
export interface InvitedPostCollection extends Identifiable {
  readonly inviterUserName: string;
  readonly postCollection: PostCollection;
}

/** Somebody found by a search, in the form in which invited people are listed. */
export function toPostCollectionCollector(user: AppUser): PostCollectionCollector {
  const { username, profileName = '', iconS3 } = user;
  return { contentId: username, username, name: profileName, iconUrls: iconS3, role: 'inviting' };
}
