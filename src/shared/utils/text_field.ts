export function moveCursorToEnd(field: HTMLInputElement | HTMLTextAreaElement): void {
  field.setSelectionRange(field.value.length, field.value.length);
}

/** Writes into a field as if the user had typed: it fires `input`, and the caret follows. */
export function replaceInField(
  field: HTMLTextAreaElement,
  start: number,
  end: number,
  text: string,
): void {
  field.setRangeText(text, start, end, 'end');
  field.dispatchEvent(new Event('input', { bubbles: true }));
}
