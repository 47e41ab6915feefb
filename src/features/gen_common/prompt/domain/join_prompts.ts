/** Joins two prompts with a separator: run-together words would mean nothing. */
export function joinPrompts(first: string, second: string): string {
  const isSeparated =
    first.trim() === '' ||
    second.trim() === '' ||
    /[,、\n]\s*$/.test(first) ||
    /^\s*[,、\n]/.test(second);
  return first + (isSeparated ? '' : ', ') + second;
}
