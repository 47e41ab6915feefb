/** The mention being typed: everything from its "@" to the caret, spaces included. */
export function getMentionText(text: string, caret: number): string | undefined {
  const sign = signBefore(text, caret);
  if (sign === undefined || (sign > 0 && text[sign - 1] !== ' ')) return undefined;
  return text.slice(sign + 1, caret);
}

/** The index of the last "@" before the caret. */
export function signBefore(text: string, caret: number): number | undefined {
  const index = text.slice(0, caret).lastIndexOf('@');
  return index < 0 ? undefined : index;
}
