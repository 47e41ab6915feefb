import { colors } from './colors';
import { at, circle, clipped, lifted, linear, path, rect, text, textWidth } from './svg';

/** Pieces of the client's own screens, drawn small for the guides. */
export interface Look {
  readonly surface: string;
  readonly raised: string;
  readonly field: string;
  readonly text: string;
  readonly muted: string;
  readonly border: string;
  readonly primary: string;
  readonly accent: string;
}

export const light: Look = {
  surface: '#FFFFFF',
  raised: '#FFFFFF',
  field: '#F3F3F3',
  text: '#121212',
  muted: '#6B6570',
  border: '#E7E7E7',
  primary: '#8109B7',
  accent: '#F0E1F6',
};

export const dark: Look = {
  surface: '#121212',
  raised: '#3B3044',
  field: '#2A2331',
  text: '#F1EEF3',
  muted: '#A7A0AD',
  border: '#5A4F63',
  primary: '#A753CD',
  accent: '#3A2547',
};

/** The screen's own content starts at 0, 0 under the status bar's height of 26. */
export function phone(width: number, height: number, look: Look, content: string): string {
  const bezel = look === dark ? '#3A3343' : '#2A1538';
  return [
    lifted(rect(0, 0, width, height, 34, `fill="${bezel}"`), 12, 0.3),
    clipped(
      rect(7, 7, width - 14, height - 14, 28, ''),
      `${rect(7, 7, width - 14, height - 14, 0, `fill="${look.surface}"`)}${at({ x: 7, y: 33 }, content)}`,
    ),
    rect(width / 2 - 26, 15, 52, 11, 5.5, `fill="${bezel}"`),
  ].join('');
}

export function avatar(x: number, y: number, r: number, figure: string, backdrop: string): string {
  return clipped(
    circle(x, y, r, ''),
    `${circle(x, y, r, `fill="${backdrop}"`)}${at({ x, y: y + r * 0.22, scale: r / 112 }, figure)}`,
  );
}

export function chips(x: number, y: number, labels: readonly string[], look: Look, on: number) {
  let left = x;
  return labels.map((label, i) => {
    const width = textWidth(label, 11.5) + 20;
    const [paint, color] =
      i < on
        ? [`fill="${look.primary}"`, '#FFFFFF']
        : [`fill="none" stroke="${look.border}" stroke-width="1.5"`, look.muted];
    const words = text(left + width / 2, y + 17.5, label, {
      size: 11.5,
      fill: color,
      anchor: 'middle',
    });
    const chip = `${rect(left, y, width, 26, 13, paint)}${words}`;
    left += width + 7;
    return chip;
  });
}

export function button(
  x: number,
  y: number,
  width: number,
  height: number,
  label: string,
  fill: string = colors.violet,
) {
  return `${rect(x, y, width, height, height / 2, `fill="${fill}"`)}${text(x + width / 2, y + height / 2 + height * 0.135, label, { size: height * 0.38, fill: '#FFFFFF', anchor: 'middle' })}`;
}

/** A message as wide as its words. Mine ends at `x` and others' begin there, as do the tails. */
export function message(x: number, y: number, lines: string, look: Look, mine = false, size = 12) {
  const width = textWidth(lines, size) + 28;
  const height = lines.split('\n').length * size * 1.45 + size * 1.25;
  const left = mine ? x - width : x;
  const fill = mine ? look.primary : look.field;
  const tail = at(
    { x, y: y + height, flip: mine },
    path('M14 -16 q-4 14 -16 15 q16 4 26 -4Z', `fill="${fill}"`),
  );
  const words = text(left + 14, y + size * 1.72, lines, {
    size,
    fill: mine ? '#FFFFFF' : look.text,
    weight: 400,
    lineHeight: 1.45,
  });
  return `${rect(left, y, width, height, 15, `fill="${fill}"`)}${tail}${words}`;
}

export function heart(x: number, y: number, size: number, fill: string): string {
  return at(
    { x, y, scale: size / 20 },
    path(
      'M0 17 C-26 0 -20 -17 -8.5 -17 C-3.5 -17 -1 -14 0 -11 C1 -14 3.5 -17 8.5 -17 C20 -17 26 0 0 17Z',
      `fill="${fill}"`,
    ),
  );
}

export function pencil(x: number, y: number, size: number, fill: string): string {
  return at(
    { x, y, scale: size / 20 },
    path(
      'M-9 9 L-8 2 L5 -11 Q7 -13 9 -11 L11 -9 Q13 -7 11 -5 L-2 8Z M2 -8 L8 -2',
      `fill="${fill}" stroke="#fff" stroke-width="1.6" stroke-linejoin="round"`,
    ),
  );
}

export function check(x: number, y: number, r: number, fill: string): string {
  return `${circle(x, y, r, `fill="${fill}"`)}${path(`M${x - r * 0.42} ${y + r * 0.04} l${r * 0.3} ${r * 0.32} l${r * 0.56} ${-r * 0.64}`, `fill="none" stroke="#fff" stroke-width="${r * 0.2}" stroke-linecap="round" stroke-linejoin="round"`)}`;
}

export function toggle(x: number, y: number, on: boolean, look: Look): string {
  return `${rect(x, y, 46, 26, 13, `fill="${on ? look.primary : look.border}"`)}${circle(on ? x + 33 : x + 13, y + 13, 10, 'fill="#fff"')}`;
}

/** Keeps a figure's feet inside the backdrop while its head may rise above it. */
export function standing(width: number, height: number, figure: string): string {
  const w = width;
  const h = height;
  return clipped(
    path(
      `M0 0 H${w} L${w * 0.96} ${h * 0.54} C${w * 0.94} ${h * 0.84} ${w * 0.76} ${h * 0.95} ${w * 0.48} ${h * 0.95} C${w * 0.2} ${h * 0.95} ${w * 0.03} ${h * 0.8} ${w * 0.04} ${h * 0.5}Z`,
      '',
    ),
    figure,
  );
}

/** The soft shape of colour that every guide stands on. */
export function backdrop(width: number, height: number): string {
  const w = width;
  const h = height;
  return path(
    `M${w * 0.5} ${h * 0.06} C${w * 0.82} ${h * 0.02} ${w * 0.98} ${h * 0.26} ${w * 0.96} ${h * 0.54} C${w * 0.94} ${h * 0.84} ${w * 0.76} ${h * 0.95} ${w * 0.48} ${h * 0.95} C${w * 0.2} ${h * 0.95} ${w * 0.03} ${h * 0.8} ${w * 0.04} ${h * 0.5} C${w * 0.05} ${h * 0.22} ${w * 0.22} ${h * 0.09} ${w * 0.5} ${h * 0.06}Z`,
    `fill="${linear([colors.mist, '#FFE2D2'], -35)}"`,
  );
}
