import type { Result } from '@/shared/domain/result';
import { whenMade } from '@/shared/network/make_once';
import { delay } from '@/shared/utils/delay';
import { Notifier } from '@/state';
import { draftsProvider } from './unsent_drafts';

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
    this.ref.read(draftsProvider).add(this);
    return this.empty;
  }

  get isEmpty(): boolean {
    return this.state.text === '' && this.#unsent.length === 0;
  }

  change(fields: Partial<Draft>): void {
    this.state = { ...this.state, ...fields };
    if (this.state.text === '') void this.#fillWhenFree();
  }

  /** Clears the field, for `next`, and brings the draft back if it could not be sent. */
  async send<T>(
    request: (draft: Draft) => Promise<Result<T>>,
    next = this.empty,
  ): Promise<Result<T>> {
    const draft = this.state;
    this.#goOn(next);
    const sent = await request(draft);
    if (sent.ok) return sent;
    if (this.state.text === '') this.state = draft;
    else this.#unsent.push(draft);
    // Only the answer may have been lost.
    whenMade(sent, () => {
      if (this.#unsent.includes(draft)) this.#unsent.splice(this.#unsent.indexOf(draft), 1);
      else if (this.state.text === draft.text) this.#goOn(next);
    });
    return sent;
  }

  discard(): void {
    this.#goOn(this.empty);
  }

  #goOn(next: Draft): void {
    this.state = this.#unsent.shift() ?? next;
  }

  async #fillWhenFree(): Promise<void> {
    await delay(pause);
    if (this.state.text === '') this.#goOn(this.state);
  }
}
