/*
 * Builds a medal as SVG in the two colours of a metal and rasterizes it to webp through the
 * picture cache of draw.ts, where the "emblem" prefix keeps its keys apart from those of `draw`,
 * which begin with a format.
 */
import { rasterize, remember } from './draw';

/**
 * The light colour comes first and the deep one second, as `emblem` unpacks them by position.
 */
const metals = {
  gold: ['#ffe98c', '#e5a400'],
  silver: ['#f4f6fa', '#9aa4b5'],
  bronze: ['#f3c19a', '#b0652f'],
  amethyst: ['#dcb2f2', '#8f35c4'],
  jade: ['#b8ebcd', '#35a371'],
} as const;

export type Metal = keyof typeof metals;

/**
 * Checks own keys only, so an inherited name such as "toString" is no metal.
 */
export function isMetal(name: string): name is Metal {
  return Object.hasOwn(metals, name);
}

const ribbons =
  '<path d="M33 56L21 88L33 84L39 94L50 62ZM63 56L75 88L63 84L57 94L46 62Z" fill="#eb6100"/>';
const star =
  '<path d="M48 22L53.3 33.7L66 35.1L56.6 43.8L59.2 56.4L48 50L36.8 56.4L39.4 43.8L30 35.1L42.7 33.7Z" fill="#fff"/>';

/** A medal with ribbons: the picture of an emblem. */
export function emblem(metal: Metal): Promise<Buffer> {
  const [light, deep] = metals[metal];
  const shine = `<linearGradient id="shine" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient>`;
  const medal = `<circle cx="48" cy="40" r="35" fill="url(#shine)"/><circle cx="48" cy="40" r="26" fill="${deep}" stroke="${light}"/>`;
  return remember(`emblem ${metal}`, () =>
    rasterize(
      `<svg xmlns="http://www.w3.org/2000/svg" width="576" height="576" viewBox="0 0 96 96">${shine}<g stroke="#43303f" stroke-width="2.5" stroke-linejoin="round">${ribbons}${medal}${star}</g></svg>`,
      'webp',
    ),
  );
}
