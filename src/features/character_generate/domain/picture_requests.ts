import type { Result } from '@/shared/domain/result';
import type { CharacterPromptSelection } from './character_prompt_selection';

/** What the channel of a picture sends. Without a file it only ends the wait. */
export interface DesignFrame {
  readonly pictureId: string;
  readonly image?: Blob;
}

/** What the requests need of the screen that they are made for. */
export interface Designer {
  selection(): CharacterPromptSelection;
  /** Gives the id under which the picture will come. */
  send(selection: CharacterPromptSelection): Promise<Result<string>>;
  /** Gives what closes the channel. */
  listen(pictureId: string, onFrame: (frame: DesignFrame) => void): () => void;
  hasPicture(pictureId: string): boolean;
  onAccepted(): void;
  onRefused(): void;
  /** With the options that were sent for it, whatever is chosen by now. */
  onPicture(frame: DesignFrame, selection: CharacterPromptSelection): void;
  onWaitingChanged(isWaiting: boolean): void;
}

/** For how long a picture holds up the next request and "Done", in milliseconds. */
const patience = 30_000;
/** For how long a picture shows before the queued request goes out. */
const pause = 500;

/** A picture that is `overdue` is still welcome, but nothing waits for it any more. */
type Phase = 'idle' | 'drawing' | 'overdue' | 'pausing';

/** Has one picture drawn at a time. All that is chosen meanwhile goes into the next one. */
export class PictureRequests {
  #phase: Phase = 'idle';
  #isRequestQueued = false;
  /** Goes up with each request and each rest: the answer to an earlier turn is dropped. */
  #turn = 0;
  #timer: ReturnType<typeof setTimeout> | undefined;
  #closeChannel: (() => void) | undefined;

  constructor(private readonly designer: Designer) {}

  get isPending(): boolean {
    return this.#phase === 'drawing' || this.#phase === 'pausing';
  }

  /** Asks for a picture of the selection: at once, or after the one that is pending. */
  request(): void {
    if (this.isPending) this.#isRequestQueued = true;
    else void this.#send();
  }

  /** Gives up all that is queued or under way. The channel moves to the picture that shows. */
  rest(shownPictureId?: string): void {
    this.#begin('idle');
    if (shownPictureId === undefined) return;
    this.#closeChannel = this.designer.listen(shownPictureId, () => {});
  }

  async #send(): Promise<void> {
    const turn = this.#begin('drawing');
    this.#timer = setTimeout(() => this.#sendQueuedOr('overdue'), patience);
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
