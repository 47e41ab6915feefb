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

/** The first characters of a text. Never cuts one in half. */
export function firstCharacters(text: string, count: number): string {
  // A text never has more characters than code units.
  if (text.length <= count) return text;
  const next = [...segmenter.segment(text)][count];
  return next === undefined ? text : text.slice(0, next.index);
}
