export function moveCursorToEnd(field: HTMLInputElement | HTMLTextAreaElement): void {
  field.setSelectionRange(field.value.length, field.value.length);
}
