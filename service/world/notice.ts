import type { Post } from './posts';

/** A notification's copy of its post, which may have been deleted since. */
type NoticedPost = Pick<Post, 'pictureId' | 'files'>;

/** The event that a notification is about. */
export type Occasion =
  | { readonly kind: 'follow' | 'inviteeJoined' | 'inviteePosted' }
  | { readonly kind: 'like' | 'captionMention' | 'rankIn'; readonly post: NoticedPost }
  | {
      readonly kind: 'comment' | 'commentMention';
      readonly post: NoticedPost;
      readonly commentId: number;
    }
  | { readonly kind: 'collection'; readonly collectionId: string }
  | { readonly kind: 'warning'; readonly cause: number }
  | {
      readonly kind: 'refund';
      readonly blue: number;
      readonly orange: number;
      readonly googleOrange: number;
      readonly tickets: number;
    }
  | { readonly kind: 'characterFromPicture'; readonly characterId: number }
  | { readonly kind: 'characterDesigned' | 'characterFailed' };

/** The receiver, and the person who has caused it. Notifications from the service have no `by`. */
export interface Parties {
  readonly to: number;
  readonly by?: number | undefined;
}

export type Notice = Occasion & Parties & { readonly id: number; readonly at: number };
