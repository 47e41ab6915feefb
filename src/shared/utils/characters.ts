const segmenter = new Intl.Segmenter();

/** The characters that a reader sees: an emoji is one, however it is put together. */
export function charactersOf(text: string): readonly string[] {
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}

export function characterCount(text: string): number {
  return charactersOf(text).length;
}

/** The text cut to a number of characters, never inside one. */
export function firstCharacters(text: string, count: number): string {
  // No text has more characters than code units.
  if (text.length <= count) return text;
  const next = [...segmenter.segment(text)][count];
  return next === undefined ? text : text.slice(0, next.index);
}
