import { delay } from '@/shared/utils/delay';
import { Notifier } from '@/state';

/** In milliseconds. Whoever has just emptied the field may still be holding Backspace. */
const pause = 1000;

/**
 * What is being written in a field that is cleared when it is sent. A text that could not be sent
 * waits until the field is free for it.
 */
export class DraftNotifier<Draft extends { readonly text: string }> extends Notifier<Draft> {
  readonly #unsent: Draft[] = [];

  constructor(private readonly empty: Draft) {
    super();
  }

  override build(): Draft {
    return this.empty;
  }

  change(fields: Partial<Draft>): void {
    this.state = { ...this.state, ...fields };
    if (this.state.text === '') void this.#fillWhenFree();
  }

  /** Removes and returns the draft to be sent. `next` is what the field then starts with. */
  take(next = this.empty): Draft {
    const draft = this.state;
    this.state = this.#unsent.shift() ?? next;
    return draft;
  }

  giveBack(draft: Draft): void {
    if (this.state.text === '') this.state = draft;
    else this.#unsent.push(draft);
  }

  async #fillWhenFree(): Promise<void> {
    await delay(pause);
    if (this.state.text === '') this.state = this.#unsent.shift() ?? this.state;
  }
}
