/** How many lines a text takes in the place of its measure, which has the field's width and type. */
function visualLines(measure: HTMLElement, text: string): number {
  const probe = measure.cloneNode() as HTMLElement;
  probe.textContent = `${text}\u200b`;
  measure.after(probe);
  const lines = probe.offsetHeight / Number.parseFloat(getComputedStyle(probe).lineHeight);
  probe.remove();
  return Math.round(lines);
}

/** Whether an edit stays within the lines. A text that was too long already may still be edited. */
export function staysWithinLines(
  measure: HTMLElement,
  text: string,
  before: string,
  lines: number,
): boolean {
  return visualLines(measure, text) <= lines || visualLines(measure, before) > lines;
}
