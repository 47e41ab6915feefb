const segmenter = new Intl.Segmenter();

/** The longest start of a text that fits into so many code units, never cut inside a character. */
export function truncateText(text: string, maxLength: number): string {
  if (text.length <= maxLength) return text;
  return text.slice(0, segmenter.segment(text).containing(maxLength)?.index);
}
