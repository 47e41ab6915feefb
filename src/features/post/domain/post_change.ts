import type { Post } from './post';

/**
 * A post has changed. `post` holds the new values and no others, so that a like given in one list
 * does not spread that list's older caption or pin; a post that was read again is sent whole.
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

/** A post that the change does not touch is given back as it is, so its tile does not render again. */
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
