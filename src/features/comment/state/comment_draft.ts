import { DraftNotifier } from '@/shared/model/draft_notifier';
import { family, notifierProvider, provider } from '@/state';
import type { ReplyPicture } from '../domain/comment';

export interface CommentDraft {
  readonly text: string;
  /** The comment being answered, with its writer's display name. */
  readonly replyTo?: { readonly commentId: number; readonly name: string } | undefined;
  /** Only sent with a reply. */
  readonly picture?: ReplyPicture | undefined;
}

/**
 * The unsent text under a post, by its picture id. It is kept alive, as a comment can fail after
 * its sheet was closed.
 */
export const commentDraftProvider = family((_pictureId: string) =>
  notifierProvider(() => new DraftNotifier<CommentDraft>({ text: '' }), {
    name: 'commentDraftProvider',
    keepAlive: true,
  }),
);

/** The open sheets with a post's comments: a link may open the post once more, above the first. */
export const openCommentSheetsProvider = family((_pictureId: string) =>
  provider(() => new Set<object>(), { name: 'openCommentSheetsProvider', keepAlive: true }),
);
