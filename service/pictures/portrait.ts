import type { Look } from '../../assets_src/figure/look';
import { namedColor } from './color';
import { rasterize, remember } from './draw';
import { bust, personWith, standing } from './person';
import { Random } from './random';

export type PortraitKind = 'face' | 'standing' | 'chibi';

const grounds = ['#ffe3ec', '#e3f0ff', '#e9f7ea', '#fff3d6', '#efe6fb'] as const;

/** A person alone: the round icon of a profile, or the pictures of a character. */
export function portrait(look: Look, kind: PortraitKind): Promise<Buffer> {
  const person = personWith(look);
  return remember(`${kind} ${JSON.stringify(person)}`, () => {
    const random = new Random(person.seed);
    const ground = random.pick(grounds);
    if (kind === 'standing') return rasterize(frame(600, 900, ground, standing(person)), 'webp');
    const [x, y, scale] = kind === 'face' ? [-8, -8, 0.3] : [36, -14, 0.235];
    const figure = bust(person, kind === 'face' ? 'ink' : 'flat');
    const placed = `<g transform="translate(${x - 36} ${y}) scale(${scale})">${figure}</g>`;
    return rasterize(frame(320, 320, ground, placed), 'webp');
  });
}

function frame(width: number, height: number, ground: string, figure: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${ground}"/><circle cx="${width / 2}" cy="${height * 0.46}" r="${width * 0.42}" fill="#fff" opacity=".6"/>${figure}</svg>`;
}

/** A wrapped candy, the picture of a contest's vote item. */
export function candy(name: string): Promise<Buffer> {
  const color =
    namedColor(name) ??
    `#${name
      .replace(/[^0-9a-f]/g, '')
      .padEnd(6, '8')
      .slice(0, 6)}`;
  return remember(`candy ${name}`, () =>
    rasterize(
      `<svg xmlns="http://www.w3.org/2000/svg" width="192" height="192" viewBox="0 0 96 96"><g transform="rotate(-28 48 48)" stroke="#43303f" stroke-width="3" stroke-linejoin="round"><path d="M30 48L6 32L12 48L6 64ZM66 48L90 32L84 48L90 64Z" fill="${color}"/><circle cx="48" cy="48" r="22" fill="${color}"/><path d="M34 32Q46 48 36 66M48 26Q58 48 48 70" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/></g></svg>`,
      'webp',
    ),
  );
}
