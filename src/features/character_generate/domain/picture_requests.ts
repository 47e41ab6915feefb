import type { Result } from '@/shared/domain/result';
import type { CharacterPromptSelection } from './character_prompt_selection';

/** A message on the channel of a picture. Without a file it only ends the wait. */
export interface DesignFrame {
  readonly pictureId: string;
  readonly image?: Blob;
}

/** The callbacks into the design screen. */
export interface Designer {
  selection(): CharacterPromptSelection;
  /** Returns the id under which the picture will arrive. */
  send(selection: CharacterPromptSelection): Promise<Result<string>>;
  /** Returns a function that closes the channel. */
  listen(pictureId: string, onFrame: (frame: DesignFrame) => void): () => void;
  hasPicture(pictureId: string): boolean;
  onAccepted(): void;
  onRefused(): void;
  /** Called with the options that were sent for the picture, which may have changed since. */
  onPicture(frame: DesignFrame, selection: CharacterPromptSelection): void;
  onWaitingChanged(isWaiting: boolean): void;
}

/** How long a missing picture blocks the next request and "Done", in milliseconds. */
const longestDrawing = 30_000;
/** How long a picture is shown before the queued request is sent, in milliseconds. */
const pause = 500;

/** An `overdue` picture is still shown when it arrives, but nothing waits for it any more. */
type Phase = 'idle' | 'drawing' | 'overdue' | 'pausing';

/** Requests one picture at a time. All changes made meanwhile go into the next request. */
export class PictureRequests {
  #phase: Phase = 'idle';
  #isRequestQueued = false;
  /** Incremented by each request and each `rest`: answers for an earlier value are dropped. */
  #turn = 0;
  #timer: ReturnType<typeof setTimeout> | undefined;
  #closeChannel: (() => void) | undefined;

  constructor(private readonly designer: Designer) {}

  get isPending(): boolean {
    return this.#phase === 'drawing' || this.#phase === 'pausing';
  }

  /** Requests a picture of the current selection: at once, or after the pending one. */
  request(): void {
    if (this.isPending) this.#isRequestQueued = true;
    else void this.#send();
  }

  /** Drops everything queued or in flight, and subscribes to the channel of the visible picture. */
  rest(shownPictureId?: string): void {
    this.#begin('idle');
    if (shownPictureId === undefined) return;
    this.#closeChannel = this.designer.listen(shownPictureId, () => {});
  }

  async #send(): Promise<void> {
    const turn = this.#begin('drawing');
    this.#timer = setTimeout(() => this.#sendQueuedOr('overdue'), longestDrawing);
    const selection = this.designer.selection();
    const answer = await this.designer.send(selection);
    if (turn !== this.#turn) return;
    if (!answer.ok) {
      this.designer.onRefused();
      this.#sendQueuedOr('idle');
      return;
    }
    this.designer.onAccepted();
    this.#closeChannel = this.designer.listen(answer.value, (frame) =>
      this.#receive(frame, answer.value, selection),
    );
  }

  #receive(frame: DesignFrame, awaitedId: string, selection: CharacterPromptSelection): void {
    const isNew = frame.image !== undefined && !this.designer.hasPicture(frame.pictureId);
    if (frame.pictureId !== awaitedId && !isNew) return;
    if (frame.image !== undefined) this.designer.onPicture(frame, selection);
    this.#enter(this.#isRequestQueued ? 'pausing' : 'idle');
    if (this.#isRequestQueued) this.#timer = setTimeout(() => void this.#send(), pause);
  }

  #sendQueuedOr(phase: Phase): void {
    if (this.#isRequestQueued) void this.#send();
    else this.#enter(phase);
  }

  #begin(phase: Phase): number {
    this.#closeChannel?.();
    this.#closeChannel = undefined;
    this.#isRequestQueued = false;
    this.#enter(phase);
    return ++this.#turn;
  }

  #enter(phase: Phase): void {
    clearTimeout(this.#timer);
    this.#phase = phase;
    this.designer.onWaitingChanged(phase === 'drawing' || phase === 'overdue');
  }
}
