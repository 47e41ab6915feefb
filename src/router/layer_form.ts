import { valueKey } from '@/state';
import { Observable } from './observable';

/**
 * What the user of a page, sheet or dialog has written and chosen there. Equal values have the same
 * key, so a choice that is taken back is none.
 */
export class LayerForm extends Observable {
  /** What the layer would send, and what that would be if its user had done nothing. */
  #declared: { readonly now: string; readonly untouched: string } | undefined;
  #opened: string | undefined;
  /** When the layer was opened. */
  readonly openedAt = performance.now();
  /** What was typed into its fields, which only counts if nothing is declared. */
  readonly #typed = new Map<object, string>();
  #uploads = 0;
  #sent: string | undefined;
  /** Whether it was sent and not accepted, or not yet: its user can try again. */
  #awaitsAcceptance = false;

  /** The signal is aborted by a log-in or logout, which ends all that was written before. */
  constructor(private readonly person: AbortSignal) {
    super();
  }

  /** Whether a picked picture is still being uploaded. A request sent now would lack it. */
  get isUploading(): boolean {
    return this.#uploads > 0;
  }

  /** Whether there is anything to lose. Then nothing from outside closes the layer. */
  get isTouched(): boolean {
    if (this.person.aborted) return false;
    if (this.isUploading || this.#awaitsAcceptance) return true;
    const form = this.#declared;
    return form ? form.now !== form.untouched : this.#typed.size > 0;
  }

  /** Whether that has changed since it was sent. If not, it closes with the road that it began. */
  get isUnsent(): boolean {
    return this.isTouched && this.content !== this.#sent;
  }

  /** What it would send now: the same for equal forms. */
  get content(): string {
    return valueKey([this.#declared?.now ?? [...this.#typed.values()], this.#uploads]);
  }

  /**
   * Marks the form as sent as it is now. Call the returned function once that was accepted. It
   * returns whether nothing was changed since.
   */
  markSent(): () => boolean {
    const { content } = this;
    this.#awaitsAcceptance = true;
    return () => {
      this.#sent = content;
      this.#awaitsAcceptance = false;
      return content === this.content;
    };
  }

  /** A picked picture counts already while it is being uploaded. */
  async keepDuring<T>(upload: Promise<T>): Promise<T> {
    this.#uploads += 1;
    this.changed();
    try {
      return await upload;
    } finally {
      this.#uploads -= 1;
      this.changed();
    }
  }

  /** See `useForm`. It lasts while the settings are not rendered, as when they wait for data. */
  declare(now: string, untouched?: string): void {
    this.#opened ??= now;
    this.#declared = { now, untouched: untouched ?? this.#opened };
  }

  /** See `useTypedText`. Returns a function that ends it. */
  type(text: string): () => void {
    const field = {};
    this.#typed.set(field, text);
    return () => this.#typed.delete(field);
  }
}
