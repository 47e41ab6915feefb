/*
 * Builds the sky layer of a picture as a string of SVG elements. The light of a brief picks a
 * palette, which a tint may shift, and the palette, the canvas measures and a shared random source
 * then go through one function that collects the parts. Later parts are painted over earlier ones,
 * so the order in which they are pushed is the order of depth. Gradients are found by fixed ids
 * such as "sun" and "rays", so an id has to stay unique within the finished picture.
 */
import { mix } from '../../assets_src/kit/colors';
import type { Brief, Light } from './brief';
import type { Random } from './random';

export interface Canvas {
  readonly width: number;
  readonly height: number;
  /**
   * 1% of the shorter side. All lengths are multiples of it, so a picture looks the same at any
   * size.
   */
  readonly unit: number;
  /**
   * Distance from the top edge, in the same units as the height. Bodies in the sky are placed at
   * fractions of it.
   */
  readonly horizon: number;
}

export interface Palette {
  readonly top: string;
  readonly middle: string;
  readonly low: string;
  /** The colour of the light, and how much of it is mixed into the land's own colours. */
  readonly dim: string;
  readonly dimming: number;
}

/**
 * Underwater runs the other way from the rest: it is brightest at the top and darkest at the
 * bottom, because the light comes from the surface.
 */
const skies: Readonly<Record<Light, Palette>> = {
  day: { top: '#3f9be3', middle: '#92d2f7', low: '#fdf6e3', dim: '#8ecbf0', dimming: 0.05 },
  dawn: { top: '#7d9fe0', middle: '#f4bfd2', low: '#fff0cc', dim: '#eec4d8', dimming: 0.22 },
  sunset: { top: '#4d3b86', middle: '#e8688c', low: '#ffc97d', dim: '#7b3f7a', dimming: 0.38 },
  night: { top: '#0a1142', middle: '#23397f', low: '#7480c9', dim: '#16205c', dimming: 0.5 },
  rain: { top: '#586c82', middle: '#8fa4b4', low: '#d5dfe2', dim: '#6c8092', dimming: 0.4 },
  space: { top: '#06031f', middle: '#2a1260', low: '#8b3f9e', dim: '#150a3d', dimming: 0.6 },
  underwater: { top: '#7fe3da', middle: '#1b9fc0', low: '#0a4f86', dim: '#0d5f92', dimming: 0.55 },
};

/**
 * A tint reaches the top and middle colours alone. The low colour and the dimming stay those of
 * the light, so the edge towards the land keeps its look.
 */
export function paletteOf({ light, tint }: Brief): Palette {
  const sky = skies[light];
  if (!tint) return sky;
  return { ...sky, top: mix(sky.top, tint, 0.3), middle: mix(sky.middle, tint, 0.38) };
}

export function sky(brief: Brief, palette: Palette, canvas: Canvas, random: Random): string {
  const { width, height, unit, horizon } = canvas;
  // The plain rectangle in the low colour covers the whole canvas first. The gradient ends 4 units
  // below the horizon, so no seam shows right at it; underwater has no horizon to stop at and
  // fills the full height.
  const parts = [
    `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${palette.top}"/><stop offset=".55" stop-color="${palette.middle}"/><stop offset="1" stop-color="${palette.low}"/></linearGradient>`,
    `<rect width="${width}" height="${height}" fill="${palette.low}"/>`,
    `<rect width="${width}" height="${brief.light === 'underwater' ? height : horizon + unit * 4}" fill="url(#sky)"/>`,
  ];
  const isDark = brief.light === 'night' || brief.light === 'space';
  if (isDark) parts.push(stars(canvas, random));
  if (brief.light === 'space') parts.push(planet(canvas, random));
  // Words in the text add an aurora or a rainbow whatever the light is, so a daytime picture can
  // have an aurora. The parts share one random source, so an extra draw here also changes what the
  // later parts get.
  if (/aurora/.test(brief.text)) parts.push(aurora(canvas, random));
  // At most one main light is drawn: rays underwater, the moon at night, the sun by day, at dawn
  // and at sunset. Rain and space get none of these.
  if (brief.light === 'underwater') parts.push(lightRays(canvas, random));
  else if (brief.light === 'night') parts.push(moon(canvas, random));
  else if (brief.light !== 'rain' && brief.light !== 'space')
    parts.push(sun(brief, canvas, random));
  if (/rainbow/.test(brief.text)) parts.push(rainbow(canvas));
  if (brief.light !== 'space' && brief.light !== 'underwater') {
    const color =
      brief.light === 'night' ? '#5c6cba' : mix('#ffffff', palette.middle, isDark ? 0.6 : 0.12);
    parts.push(clouds(canvas, random, color, brief.light === 'rain' ? 9 : 4));
  }
  return parts.join('');
}

/**
 * By day the sun is small and high, otherwise large and low. With a unit of 10 and a horizon at
 * 600, day gives y 132 and radius 60, sunset y 480 and radius 110. The glow is four times as wide
 * as the disc.
 */
function sun({ light }: Brief, { width, horizon, unit }: Canvas, random: Random): string {
  const x = random.between(0.2, 0.8) * width;
  const y = light === 'day' ? horizon * 0.22 : horizon * 0.8;
  const size = unit * (light === 'day' ? 6 : 11);
  return `<radialGradient id="sun"><stop stop-color="#fffbe6"/><stop offset=".3" stop-color="#fff3c4" stop-opacity=".9"/><stop offset="1" stop-color="#ffe9a8" stop-opacity="0"/></radialGradient>
    <circle cx="${x}" cy="${y}" r="${size * 4}" fill="url(#sun)" opacity=".75"/><circle cx="${x}" cy="${y}" r="${size}" fill="#fffdf2"/>`;
}

/**
 * The moon stands left or right, never near the centre. The spots are placed in parts of its
 * radius and stay inside the disc: the outermost one reaches about 0.66 of it.
 */
function moon({ width, horizon, unit }: Canvas, random: Random): string {
  const x = random.pick([0.2, 0.78]) * width;
  const y = horizon * 0.28;
  const size = unit * 9;
  return `<radialGradient id="moon"><stop stop-color="#fdf8da" stop-opacity=".55"/><stop offset="1" stop-color="#c9d2ff" stop-opacity="0"/></radialGradient>
    <circle cx="${x}" cy="${y}" r="${size * 3}" fill="url(#moon)"/><circle cx="${x}" cy="${y}" r="${size}" fill="#fdf6d8"/>
    <g fill="#e9dfb4" opacity=".7"><circle cx="${x - size * 0.3}" cy="${y - size * 0.2}" r="${size * 0.22}"/><circle cx="${x + size * 0.35}" cy="${y + size * 0.3}" r="${size * 0.16}"/><circle cx="${x + size * 0.1}" cy="${y - size * 0.55}" r="${size * 0.1}"/></g>`;
}

function stars({ width, horizon, unit }: Canvas, random: Random): string {
  const points = Array.from({ length: 110 }, () => {
    // The power crowds the stars towards the top: a draw of 0.5 becomes about 0.38, so that star
    // sits at roughly 0.4 of the horizon's height.
    const [x, y] = [random.next() * width, random.next() ** 1.4 * horizon * 1.05];
    const size = unit * random.between(0.12, 0.42);
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${size.toFixed(2)}" opacity="${random.between(0.4, 1).toFixed(2)}"/>`;
  });
  return `<g fill="#fffbe8">${points.join('')}</g>`;
}

function planet({ width, horizon, unit }: Canvas, random: Random): string {
  const [x, y, size] = [random.pick([0.22, 0.75]) * width, horizon * 0.35, unit * 16];
  return `<linearGradient id="planet" x2="1" y2="1"><stop stop-color="#ffb7d5"/><stop offset="1" stop-color="#5b3fa8"/></linearGradient>
    <circle cx="${x}" cy="${y}" r="${size}" fill="url(#planet)"/>
    <ellipse cx="${x}" cy="${y}" rx="${size * 1.75}" ry="${size * 0.35}" fill="none" stroke="#ffe6b8" stroke-width="${unit * 1.1}" opacity=".75" transform="rotate(-18 ${x} ${y})"/>`;
}

function aurora({ width, horizon, unit }: Canvas, random: Random): string {
  const band = (y: number, color: string) => {
    // Three separate shifts of up to 10 units bend the upper edge; the first serves both ends. The
    // lower edge lies at least 20 units below y, so the two edges cannot cross.
    const [a, b, c] = [0, 1, 2].map(() => y + random.between(-10, 10) * unit);
    return `<path d="M0 ${a}C${width * 0.3} ${b} ${width * 0.6} ${c} ${width} ${a}V${y + unit * 34}C${width * 0.6} ${y + unit * 20} ${width * 0.3} ${y + unit * 42} 0 ${y + unit * 24}Z" fill="${color}"/>`;
  };
  return `<linearGradient id="aurora" x2="0" y2="1"><stop stop-color="#7dffcf" stop-opacity=".05"/><stop offset=".6" stop-color="#6ff0c0" stop-opacity=".6"/><stop offset="1" stop-color="#7f7bff" stop-opacity="0"/></linearGradient>${band(horizon * 0.15, 'url(#aurora)')}${band(horizon * 0.38, 'url(#aurora)')}`;
}

function rainbow({ width, horizon, unit }: Canvas): string {
  const colors = ['#f27b7b', '#f7b267', '#f7e27a', '#8fd694', '#79b8f2', '#a98bd9'];
  // The radius shrinks by exactly one stroke width per colour, so the rings touch without gaps or
  // overlap. With a width of 1000 and a unit of 10 the radii are 550, 534, 518 and so on, the
  // first colour outermost.
  return `<g fill="none" opacity=".55" stroke-width="${unit * 1.6}">${colors
    .map((color, index) => {
      const radius = width * 0.55 - index * unit * 1.6;
      return `<circle cx="${width / 2}" cy="${horizon * 1.1}" r="${radius}" stroke="${color}"/>`;
    })
    .join('')}</g>`;
}

function lightRays({ width, height }: Canvas, random: Random): string {
  const rays = Array.from({ length: 6 }, () => {
    const x = random.next() * width;
    const reach = random.between(0.05, 0.14) * width;
    // The ray widens fourfold on its way down and leans to the right. From x 400 with a reach of
    // 100 it spans 400 to 500 at the top and 300 to 700 at the bottom.
    return `<path d="M${x} 0h${reach}l${reach * 2} ${height}h${-reach * 4}Z"/>`;
  });
  return `<linearGradient id="rays" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".35"/><stop offset=".8" stop-color="#fff" stop-opacity="0"/></linearGradient><g fill="url(#rays)">${rays.join('')}</g>`;
}

function clouds({ width, horizon, unit }: Canvas, random: Random, color: string, count: number) {
  const cloud = () => {
    const [x, y] = [random.next() * width, random.between(0.12, 0.85) * horizon];
    const size = unit * random.between(4, 9);
    const puffs = Array.from({ length: 6 }, (_, index) => {
      const offset = (index - 2.5) * size * 0.85;
      // Puffs shrink towards both ends: before the random factor, the middle two have 1.03 times
      // the size as radius and the outer two 0.55 times. The opacity is set on the group, so
      // overlapping puffs do not show through each other.
      const radius = size * (1.15 - Math.abs(index - 2.5) * 0.24) * random.between(0.85, 1.15);
      return `<circle cx="${(x + offset).toFixed(1)}" cy="${(y - radius * 0.55).toFixed(1)}" r="${radius.toFixed(1)}"/>`;
    });
    const base = `<rect x="${x - size * 3}" y="${y - size * 0.55}" width="${size * 6}" height="${size * 0.75}" rx="${size * 0.37}"/>`;
    return `<g opacity="${random.between(0.5, 0.9).toFixed(2)}">${puffs.join('')}${base}</g>`;
  };
  return `<g fill="${color}">${Array.from({ length: count }, cloud).join('')}</g>`;
}
