import { family, Notifier, notifierProvider } from '@/state';
import type { ReplyPicture } from '../domain/comment';

export interface CommentDraft {
  readonly text: string;
  /** The comment being answered, with its writer's display name. */
  readonly replyTo?: { readonly commentId: number; readonly name: string } | undefined;
  /** Only sent with a reply. */
  readonly picture?: ReplyPicture | undefined;
}

class CommentDraftNotifier extends Notifier<CommentDraft> {
  /** Drafts that could not be sent, until the field is free for them. */
  readonly #unsent: CommentDraft[] = [];

  override build(): CommentDraft {
    return { text: '' };
  }

  change(fields: Partial<CommentDraft>): void {
    this.state = { ...this.state, ...fields };
  }

  /** Removes and returns the draft to be sent. The next one answers the same comment. */
  take(): CommentDraft {
    const draft = this.state;
    this.state = this.#unsent.shift() ?? { text: '', replyTo: draft.replyTo };
    return draft;
  }

  giveBack(draft: CommentDraft): void {
    if (this.state.text === '') this.state = draft;
    else this.#unsent.push(draft);
  }

  discard(): void {
    this.state = this.#unsent.shift() ?? { text: '' };
  }
}

/**
 * The unsent text under a post, by its picture id. It is kept alive, as a comment can fail after
 * its sheet was closed.
 */
export const commentDraftProvider = family((_pictureId: string) =>
  notifierProvider(() => new CommentDraftNotifier(), {
    name: 'commentDraftProvider',
    keepAlive: true,
  }),
);
