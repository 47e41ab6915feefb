const segmenter = new Intl.Segmenter();

/**
 * The characters as a reader sees them: an emoji counts as one, however many code points it has.
 */
export function charactersOf(text: string): readonly string[] {
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}

export function characterCount(text: string): number {
  return charactersOf(text).length;
}

/**
 * Cuts what an edit has inserted, so that the text has at most `maxLength` characters, or as many as
 * before if those were more. The old text behind the insertion stays whole.
 */
export function limitInsertion(
  text: string,
  before: string,
  caret: number,
  maxLength: number,
): string {
  // A text never has more characters than code units.
  if (text.length <= maxLength) return text;
  const characters = charactersOf(text);
  const old = charactersOf(before);
  const limit = Math.max(maxLength, old.length);
  if (characters.length <= limit) return text;
  const sameStart = sameLength(characters, old);
  const sameEnd = sameLength(characters.toReversed(), old.toReversed());
  // An insertion may repeat the letters beside it. Only the caret then tells which ones are old.
  const least = sameStart + sameEnd < old.length ? 0 : old.length - sameStart;
  const end = Math.min(sameEnd, Math.max(least, characterCount(text.slice(caret))));
  return [...characters.slice(0, limit - end), ...characters.slice(characters.length - end)].join(
    '',
  );
}

/** How many characters two texts have in common at their beginning. */
function sameLength(characters: readonly string[], others: readonly string[]): number {
  const end = characters.findIndex((character, index) => character !== others[index]);
  return end === -1 ? characters.length : end;
}
