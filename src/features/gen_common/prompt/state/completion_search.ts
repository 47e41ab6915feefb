import type { AutocompleteOption } from '../domain/autocomplete_option';
import { type CursorText, wordAtCursor } from '../domain/word_completion';

const quietTime = 500;

/** Fetches completions when typing pauses. Answers for an older text are dropped. */
export class CompletionSearch {
  #timer: ReturnType<typeof setTimeout> | undefined;
  #latest = 0;

  constructor(
    private readonly find: (word: string) => Promise<readonly AutocompleteOption[]>,
    private readonly show: (options: readonly AutocompleteOption[]) => void,
  ) {}

  /** Called at every keystroke; the text is read after the pause. */
  start(read: () => CursorText): void {
    this.stop();
    const search = this.#latest;
    this.#timer = setTimeout(async () => {
      const word = wordAtCursor(read());
      try {
        const options = word === '' ? [] : await this.find(word);
        if (search === this.#latest) this.show(options);
      } catch (error) {
        // Only logged: the user is typing, so the old completions stay and nothing interrupts.
        console.debug(`No completions: ${error}`);
      }
    }, quietTime);
  }

  stop(): void {
    clearTimeout(this.#timer);
    this.#latest += 1;
  }
}
