/** A text with the place of its cursor. */
export interface CursorText {
  readonly text: string;
  readonly cursor: number;
}

/** The word around the cursor, up to the separators beside it. */
export function wordAtCursor(edited: CursorText): string {
  const { before, after } = aroundWord(edited);
  return edited.text.slice(before.length, edited.text.length - after.length).trim();
}

/** Puts a completion in place of the word around the cursor, which goes on to the next word. */
export function completeWord(edited: CursorText, word: string): CursorText {
  const { before, after } = aroundWord(edited);
  const completed = before + (before === '' ? '' : ' ') + word;
  const rest = after === '' ? ', ' : after;
  const toNextWord = /^[、,] ?/.exec(rest)?.[0].length ?? 0;
  return { text: completed + rest, cursor: completed.length + toNextWord };
}

/** What stands before the word, with its separator, and what comes after it, with the next one. */
function aroundWord({ text, cursor }: CursorText): { before: string; after: string } {
  return {
    before: /^.*[、,]/s.exec(text.slice(0, cursor))?.[0] ?? '',
    after: /[、,].*$/s.exec(text.slice(cursor))?.[0] ?? '',
  };
}
