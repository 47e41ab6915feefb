/** Puts one prompt after another. Glued words would ask for nothing. */
export function joinPrompts(first: string, second: string): string {
  const isSeparated =
    first.trim() === '' ||
    second.trim() === '' ||
    /[,、\n]\s*$/.test(first) ||
    /^\s*[,、\n]/.test(second);
  return first + (isSeparated ? '' : ', ') + second;
}
