const grouped = new Intl.NumberFormat('en-US');

export function formatNumberWithCommas(n: number): string {
  return grouped.format(n);
}

/** The short form of a count on posts, themes and rankings: 9,999, 10.0k, 1.2M. */
export function formatNumber(n: number): string {
  if (n > 999_999) return `${(n / 1_000_000).toFixed(1)}M`;
  return n < 10_000 ? formatNumberWithCommas(n) : `${(n / 1000).toFixed(1)}k`;
}
