/** 0xAARRGGBB. */
export type Color = number;

export const black: Color = 0xff000000;
export const white: Color = 0xffffffff;

export function opacityOf(color: Color): number {
  return (color >>> 24) / 255;
}

export function withOpacity(color: Color, opacity: number): Color {
  // Shifting an alpha of 128 or more sets the sign bit. `>>> 0` makes the number unsigned again,
  // since `cssColor` would print a minus sign.
  return ((Math.round(255 * opacity) << 24) | (color & 0xffffff)) >>> 0;
}

export function cssColor(color: Color): string {
  const hex = color.toString(16).padStart(8, '0');
  const alpha = hex.slice(0, 2);
  return `#${hex.slice(2)}${alpha === 'ff' ? '' : alpha}`;
}
