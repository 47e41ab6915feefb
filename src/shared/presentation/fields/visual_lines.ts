/**
 * Counts the wrapped lines of a text, using a copy of `measure`, which has the field's width and
 * font.
 */
function visualLines(measure: HTMLElement, text: string): number {
  const probe = measure.cloneNode() as HTMLElement;
  probe.textContent = `${text}\u200b`;
  measure.after(probe);
  const lines = probe.offsetHeight / Number.parseFloat(getComputedStyle(probe).lineHeight);
  probe.remove();
  return Math.round(lines);
}

/**
 * Whether an edit keeps to the number of lines. A text that is too long already can be shortened.
 */
export function staysWithinLines(
  measure: HTMLElement,
  text: string,
  before: string,
  lines: number,
): boolean {
  return visualLines(measure, text) <= lines || visualLines(measure, before) > lines;
}
