/**
 * Gradients and clips are named by what they hold, so a figure can be put into a picture any number
 * of times; `svgDocument` adds the definitions that the picture really uses.
 */
const definitions = new Map<string, string>();

function define(prefix: string, key: string, markup: (id: string) => string): string {
  let hash = 2166136261;
  for (const char of key) hash = Math.imul(hash ^ char.codePointAt(0)!, 16777619);
  const id = `${prefix}${(hash >>> 0).toString(36)}`;
  definitions.set(id, markup(id));
  return `url(#${id})`;
}

/** One colour for each gradient, for moving pictures: flat areas keep their files small. */
const flatTones = new Map<string, string>();

export function flat(content: string): string {
  return content.replaceAll(/url\(#\w+\)/g, (paint) => flatTones.get(paint) ?? paint);
}

function gradient(
  prefix: string,
  colors: readonly string[],
  key: string,
  markup: (id: string) => string,
) {
  const paint = define(prefix, `${colors.join()}|${key}`, markup);
  const [tone = '', , opacity] = colors[Math.floor((colors.length - 1) / 2)]!.split(' ');
  // What fades has no one colour that could stand for it.
  if (opacity === undefined) flatTones.set(paint, tone);
  return paint;
}

function stopsMarkup(colors: readonly string[]): string {
  return colors
    .map((color, i) => {
      const [paint, at, opacity] = color.split(' ');
      const offset = at ?? `${(i / (colors.length - 1)) * 100}%`;
      const fade = opacity ? ` stop-opacity="${opacity}"` : '';
      return `<stop offset="${offset}" stop-color="${paint}"${fade}/>`;
    })
    .join('');
}

/** A gradient from top to bottom, turned by `angle` degrees. A colour may be "#fff 40% 0.5". */
export function linear(colors: readonly string[], angle = 0): string {
  return gradient(
    'l',
    colors,
    `${angle}`,
    (id) =>
      `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1" gradientTransform="rotate(${angle} .5 .5)">${stopsMarkup(colors)}</linearGradient>`,
  );
}

export function radial(colors: readonly string[], cx = 0.5, cy = 0.5, r = 0.5): string {
  return gradient(
    'r',
    colors,
    `${cx}|${cy}|${r}`,
    (id) =>
      `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stopsMarkup(colors)}</radialGradient>`,
  );
}

export function clipped(shape: string, content: string): string {
  const clip = define('c', shape, (id) => `<clipPath id="${id}">${shape}</clipPath>`);
  return `<g clip-path="${clip}">${content}</g>`;
}

export function blurred(deviation: number, content: string): string {
  const filter = define(
    'b',
    `${deviation}`,
    (id) =>
      `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${deviation}"/></filter>`,
  );
  return `<g filter="${filter}">${content}</g>`;
}

/** A soft shadow of the product's violet under anything. */
export function lifted(content: string, height = 10, opacity = 0.28): string {
  const filter = define(
    's',
    `${height}|${opacity}`,
    (id) =>
      `<filter id="${id}" x="-30%" y="-30%" width="160%" height="170%"><feDropShadow dx="0" dy="${height}" stdDeviation="${height * 1.1}" flood-color="#3B0A5E" flood-opacity="${opacity}"/></filter>`,
  );
  return `<g filter="${filter}">${content}</g>`;
}

/** Everything in one colour, by its outline only. */
export function silhouette(color: string, content: string): string {
  const filter = define(
    'f',
    color,
    (id) =>
      `<filter id="${id}" x="-20%" y="-20%" width="140%" height="140%"><feFlood flood-color="${color}"/><feComposite in2="SourceAlpha" operator="in"/></filter>`,
  );
  return `<g filter="${filter}">${content}</g>`;
}

export interface Placement {
  readonly x?: number;
  readonly y?: number;
  readonly scale?: number;
  readonly turn?: number;
  readonly flip?: boolean;
}

export function at({ x = 0, y = 0, scale = 1, turn = 0, flip }: Placement, content: string) {
  const factor = flip ? `${-scale} ${scale}` : `${scale}`;
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${factor})">${content}</g>`;
}

export function rect(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  attributes: string,
): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" ${attributes}/>`;
}

export function circle(cx: number, cy: number, r: number, attributes: string): string {
  return `<circle cx="${cx}" cy="${cy}" r="${r}" ${attributes}/>`;
}

export function path(d: string, attributes: string): string {
  return `<path d="${d}" ${attributes}/>`;
}

export interface TextStyle {
  readonly size: number;
  readonly fill: string;
  readonly weight?: 400 | 700 | 800;
  readonly anchor?: 'start' | 'middle' | 'end';
  readonly spacing?: number;
  readonly lineHeight?: number;
  readonly extra?: string;
}

const typeface = "'LINE Seed JP', 'Noto Sans CJK KR', 'Noto Sans CJK JP', sans-serif";

/** Text may hold line breaks; `y` is the baseline of the first line. */
export function text(x: number, y: number, content: string, style: TextStyle): string {
  const { size, fill, weight = 700, anchor = 'start', spacing = 0, lineHeight = 1.4 } = style;
  const lines = content
    .split('\n')
    .map(
      (line, i) => `<tspan x="${x}" y="${y + i * size * lineHeight}">${escapeText(line)}</tspan>`,
    )
    .join('');
  return `<text font-family="${typeface}" font-size="${size}" font-weight="${weight}" fill="${fill}" text-anchor="${anchor}" letter-spacing="${spacing}" ${style.extra ?? ''}>${lines}</text>`;
}

/** About as wide as the typeface sets it: enough to fit a bubble or a button around. */
export function textWidth(content: string, size: number): number {
  const widths = content.split('\n').map((line) =>
    [...line].reduce((sum, char) => {
      if (/[ijlI.,!' ]/.test(char)) return sum + 0.31;
      if (/[frst1"]/.test(char)) return sum + 0.46;
      if (/[mwMWGO]/.test(char)) return sum + 0.95;
      if (/[A-Z]/.test(char)) return sum + 0.76;
      return sum + (char.charCodeAt(0) < 0x250 ? 0.63 : 1);
    }, 0),
  );
  return Math.max(...widths) * size;
}

function escapeText(content: string): string {
  return content.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
}

export function svgDocument(width: number, height: number, content: string): string {
  const used = new Map<string, string>();
  const collect = (markup: string) => {
    for (const [, id] of markup.matchAll(/url\(#(\w+)\)/g)) {
      const definition = definitions.get(id!);
      if (!definition || used.has(id!)) continue;
      used.set(id!, definition);
      collect(definition);
    }
  };
  collect(content);
  const defs = used.size > 0 ? `<defs>${[...used.values()].join('')}</defs>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${defs}${content}</svg>`;
}
