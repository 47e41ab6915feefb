/** A text and the position of its cursor. */
export interface CursorText {
  readonly text: string;
  readonly cursor: number;
}

/** The word at the cursor, delimited by separators. */
export function wordAtCursor(edited: CursorText): string {
  const { before, after } = aroundWord(edited);
  return edited.text.slice(before.length, edited.text.length - after.length).trim();
}

/** Replaces the word at the cursor by a completion, and moves the cursor to the next word. */
export function completeWord(edited: CursorText, word: string): CursorText {
  const { before, after } = aroundWord(edited);
  const completed = before + (before === '' ? '' : ' ') + word;
  const rest = after === '' ? ', ' : after;
  const toNextWord = /^[、,] ?/.exec(rest)?.[0].length ?? 0;
  return { text: completed + rest, cursor: completed.length + toNextWord };
}

/** The text before the word and after it, each with its separator. */
function aroundWord({ text, cursor }: CursorText): { before: string; after: string } {
  return {
    before: /^.*[、,]/s.exec(text.slice(0, cursor))?.[0] ?? '',
    after: /[、,].*$/s.exec(text.slice(cursor))?.[0] ?? '',
  };
}
