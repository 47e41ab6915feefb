import { figure, type Pose } from '../../assets_src/figure/figure';
import { frameOf } from '../../assets_src/figure/frame';
import type { Look } from '../../assets_src/figure/look';
import { at, circle, radial } from '../../assets_src/kit/svg';
import type { Brief } from './brief';
import { dressedFor, lookFromWords } from './look_words';
import { Random } from './random';
import type { Canvas } from './sky';

/** From the top of a hat to the middle of the face. */
const HEADROOM = 215;
/** The width of one person, including hair and a raised hand. */
const BREADTH = 330;
/** Separates dark hair from a night sky, much cheaper than a filter. */
const GLOW = circle(0, 20, 250, `fill="${radial(['#FFF0FA 35% 0.42', '#FFF0FA 100% 0'])}"`);

const poses: readonly NonNullable<Pose['arms']>[] = [
  ['rest', 'rest'],
  ['rest', 'wave'],
  ['wave', 'hip'],
  ['hip', 'rest'],
  ['heart', 'rest'],
  ['rest', 'heart'],
  ['hip', 'hip'],
];

/** The people of a scene from left to right: the given characters, or those the prompt asks for. */
export function people(brief: Brief, canvas: Canvas, seed: string, characters?: readonly Look[]) {
  const { text } = brief;
  const random = new Random(`people ${text} ${seed}`);
  const looks =
    characters?.map((look, index) => dressedFor(look, text, `${seed} ${index}`)) ??
    strangers(brief, seed);
  const isChibi = /chibi/.test(text);
  const lowest = lowestInSight(text, random);
  const isWhole = isChibi || lowest === undefined;
  const shift = looks.length === 1 ? random.between(-0.5, 0.5) : 0;
  const { width, height } = canvas;
  return looks
    .map((look, index) => {
      const bottom = isWhole ? frameOf(look, isChibi).soleY : lowest;
      const floor = isWhole ? height * 0.95 : height;
      const room = width / looks.length;
      const scale = Math.min(
        (floor * 0.94) / (HEADROOM + bottom),
        (room * (looks.length > 1 ? 1.15 : 1)) / BREADTH,
      );
      const x = room * (index + 0.5) + shift * Math.max(0, room - BREADTH * scale) * 0.7;
      // If the picture is too narrow for large figures, more of each is shown instead of moving
      // them down.
      const shown = isWhole ? bottom : Math.min(Math.max(bottom, (floor * 0.62) / scale), 460);
      const pose = { arms: random.pick(poses), tilt: random.between(-7, 7), isChibi };
      const shadow = `<ellipse cy="${bottom}" rx="110" ry="15" fill="#2E0A52" opacity=".2"/>`;
      return at(
        { x, y: floor - shown * scale, scale },
        GLOW + (isWhole ? shadow : '') + figure(look, pose),
      );
    })
    .join('');
}

function strangers({ text, hasPerson }: Brief, seed: string): readonly Look[] {
  if (!hasPerson) return [];
  if (/couple|boy and girl/.test(text)) {
    const setting = text.replaceAll(/girl|boy|woman|man/g, '');
    return ['boy', 'girl'].map((who) => lookFromWords(`${who}, ${setting}`, seed));
  }
  const count = /two (girls|boys|people)|2girls|2boys|friends|sisters|brothers/.test(text) ? 2 : 1;
  return Array.from({ length: count }, (_, index) => lookFromWords(text, `${seed} ${index}`));
}

/** The lowest visible part of the people; undefined to show them down to the ground. */
function lowestInSight(text: string, random: Random): number | undefined {
  if (/close-up|face/.test(text)) return 170;
  if (/upper body|portrait/.test(text)) return 270;
  if (/full body|scenery|from afar/.test(text)) return undefined;
  return random.pick([220, 250, 290, 290, 370, 420]);
}
