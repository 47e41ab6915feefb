const segmenter = new Intl.Segmenter();

/** Cuts a text to a number of UTF-16 code units, never within a character. */
export function truncateText(text: string, maxLength: number): string {
  if (text.length <= maxLength) return text;
  return text.slice(0, segmenter.segment(text).containing(maxLength)?.index);
}
