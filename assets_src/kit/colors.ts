/** The product's violet with its warm companions. Every picture paints with these. */
export const colors = {
  violet: '#8109B7',
  violetDark: '#510290',
  violetDeep: '#2E0A52',
  violetLight: '#A753CD',
  lilac: '#D9B5E9',
  mist: '#F0E1F6',
  coral: '#FF7A6B',
  pink: '#FF8FB8',
  sun: '#FFC145',
  orange: '#FF8A3D',
  mint: '#5ED3C4',
  sky: '#6FB8FF',
  white: '#FFFFFF',
} as const;

/** `share` of the second colour stirred into the first. */
export function mix(first: string, second: string, share: number): string {
  const channel = (color: string, at: number) => Number.parseInt(color.slice(at, at + 2), 16);
  const mixed = [1, 3, 5].map((at) =>
    Math.round(channel(first, at) * (1 - share) + channel(second, at) * share)
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${mixed.join('')}`;
}
