import type { Post } from './posts';

/** What a notice keeps of its post, which it may outlive. */
type NoticedPost = Pick<Post, 'pictureId' | 'files'>;

/** What has happened. */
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

/** Who is told, and of whose deed. What the service itself tells has no actor. */
export interface Parties {
  readonly to: number;
  readonly by?: number | undefined;
}

export type Notice = Occasion & Parties & { readonly id: number; readonly at: number };
