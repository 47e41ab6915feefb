/**
 * The lower edge of the line with a field's cursor, on the screen. Browsers have no API for that,
 * so this lays out a copy of the text up to the cursor.
 */
export function cursorBottom(field: HTMLInputElement | HTMLTextAreaElement): number {
  const { font, letterSpacing, padding } = getComputedStyle(field);
  const copy = document.createElement('div');
  copy.textContent = `${field.value.slice(0, field.selectionEnd ?? undefined)}\u200b`;
  Object.assign(copy.style, {
    position: 'absolute',
    visibility: 'hidden',
    width: `${field.clientWidth}px`,
    padding,
    font,
    letterSpacing,
    whiteSpace: 'pre-wrap',
    overflowWrap: 'break-word',
  });
  document.body.append(copy);
  const height = copy.offsetHeight;
  copy.remove();
  return field.getBoundingClientRect().top + height - field.scrollTop;
}
