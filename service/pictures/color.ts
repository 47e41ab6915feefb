/** Colours by their names in prompts. */
const named: Readonly<Record<string, string>> = {
  red: '#d9444f',
  orange: '#f08a3c',
  yellow: '#f3cf4e',
  gold: '#f0c560',
  golden: '#f0c560',
  green: '#57a773',
  mint: '#9adbc0',
  teal: '#2f9c95',
  blue: '#4a86d8',
  navy: '#2b3a75',
  purple: '#8d5fc7',
  violet: '#8d5fc7',
  pink: '#f095b8',
  brown: '#8a5a3c',
  black: '#2f2b3a',
  white: '#f5f2f4',
  silver: '#c9cfe0',
  grey: '#9aa0ad',
  gray: '#9aa0ad',
  blonde: '#efd187',
};

/**
 * Matches whole lowercase words only, so "reddish" finds nothing.
 */
export function namedColor(word: string): string | undefined {
  return named[word];
}

/**
 * Needs a # and six digits: '#4a86d8' gives 74, 134 and 216, while a short '#fff' ends in NaN.
 */
export function channels(color: string): number[] {
  return [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
}
