import type { AutocompleteOption } from '../domain/autocomplete_option';
import { type CursorText, wordAtCursor } from '../domain/word_completion';

const quietTime = 500;

/** Looks completions up when the user pauses. An answer to what was typed before is dropped. */
export class CompletionSearch {
  #timer: ReturnType<typeof setTimeout> | undefined;
  #latest = 0;

  constructor(
    private readonly find: (word: string) => Promise<readonly AutocompleteOption[]>,
    private readonly show: (options: readonly AutocompleteOption[]) => void,
  ) {}

  /** Called at every key; the text is read when the pause is over. */
  start(read: () => CursorText): void {
    this.stop();
    const search = this.#latest;
    this.#timer = setTimeout(async () => {
      const word = wordAtCursor(read());
      try {
        const options = word === '' ? [] : await this.find(word);
        if (search === this.#latest) this.show(options);
      } catch (error) {
        // The user is typing: what is shown stays, and nothing interrupts them.
        console.debug(`No completions: ${error}`);
      }
    }, quietTime);
  }

  stop(): void {
    clearTimeout(this.#timer);
    this.#latest += 1;
  }
}
