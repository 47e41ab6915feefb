import { joinPrompts } from './join_prompts';

/** Adds random words to a prompt. The next call replaces them, unless the text was edited. */
export class PromptShuffle {
  #baseText = '';
  #lastResult = '';

  shuffle(text: string, randomWords: string): string {
    if (text !== this.#lastResult) this.#baseText = text;
    this.#lastResult = `${joinPrompts(this.#baseText, randomWords)}, `;
    return this.#lastResult;
  }
}
