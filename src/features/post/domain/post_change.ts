import type { Post } from './post';

/**
 * A change to a post. `post` holds only the new values, so that a like from one list doesn't spread
 * that list's outdated caption or pin; a refetched post is sent as a whole.
 */
export interface PostUpdateParam {
  readonly pictureId: string;
  readonly post: Partial<Post>;
}

export type PostChange =
  | ({ readonly kind: 'update' } & PostUpdateParam)
  | { readonly kind: 'follow'; readonly username: string; readonly isFollow: boolean }
  /** The signed-in person has edited their profile. */
  | { readonly kind: 'rename'; readonly userName: string; readonly name: string };

/** An unaffected post is returned as the same object, so that its tile doesn't render again. */
export function applyChange(post: Post, change: PostChange): Post {
  switch (change.kind) {
    case 'update':
      return post.pictureId === change.pictureId ? { ...post, ...change.post } : post;
    case 'follow':
      return post.userName === change.username ? { ...post, isFollow: change.isFollow } : post;
    case 'rename':
      return post.isMe ? { ...post, userName: change.userName, name: change.name } : post;
  }
}

export type LikeState = Pick<Post, 'isFavorite' | 'favoriteCount'>;

export function likeStateAfter(post: LikeState, isFavorite: boolean): LikeState {
  const step = Number(isFavorite) - Number(post.isFavorite);
  return { isFavorite, favoriteCount: Math.max(0, post.favoriteCount + step) };
}
