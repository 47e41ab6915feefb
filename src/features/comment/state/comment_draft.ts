import { family, Notifier, notifierProvider } from '@/state';
import type { ReplyPicture } from '../domain/comment';

export interface CommentDraft {
  readonly text: string;
  /** The comment that is being answered, with its writer's name as it is shown. */
  readonly replyTo?: { readonly commentId: number; readonly name: string } | undefined;
  /** Goes only with a reply. */
  readonly picture?: ReplyPicture | undefined;
}

class CommentDraftNotifier extends Notifier<CommentDraft> {
  /** What could not be sent, and waits for the field to be free. */
  readonly #unsent: CommentDraft[] = [];

  override build(): CommentDraft {
    return { text: '' };
  }

  change(fields: Partial<CommentDraft>): void {
    this.state = { ...this.state, ...fields };
  }

  /** Hands the draft over to be sent. What is written next answers the same comment. */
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
 * What is being written under a post, by its picture id. It is kept, since a comment can fail
 * after its sheet was closed.
 */
export const commentDraftProvider = family((_pictureId: string) =>
  notifierProvider(() => new CommentDraftNotifier(), {
    name: 'commentDraftProvider',
    keepAlive: true,
  }),
);
