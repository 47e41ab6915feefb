/*
 * Turns the words of a brief into SVG markup for things in front of the landscape. `air` tests the
 * text against each pattern in the effects table, paints those that match in table order and joins
 * their markup, so a later effect lies over an earlier one. The effects draw from the one `Random`
 * they are handed, so changing the number or order of draws in one also moves what the following
 * ones paint. Sizes are in `unit`, which draw.ts sets to a hundredth of the shorter side.
 */
import type { Brief } from './brief';
import { flower } from './land';
import type { Random } from './random';
import type { Canvas } from './sky';

/** Whatever floats, falls or glows in the foreground. */
export function air(brief: Brief, canvas: Canvas, random: Random): string {
  // Several effects can match at once: "snowstorm" gives snow and then rain over it. With no match
  // the list is empty and joins to an empty string.
  const found = effects
    .filter(([words]) => words.test(brief.text))
    .map(([, paint]) => paint(canvas, random));
  // Bubbles depend on the light instead of a pattern, so they have no entry in the table and come
  // last, over the rest.
  if (brief.light === 'underwater') found.push(bubbles(canvas, random));
  return found.join('');
}

type Effect = (canvas: Canvas, random: Random) => string;

/**
 * Joins without a separator, which suits both whole elements and path pieces, as each piece opens
 * with its own M.
 */
const scatter = (count: number, paint: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => paint(index)).join('');

const blossoms: Effect = (canvas, random) => {
  const { width, height, unit } = canvas;
  // Laid out for the left side; `at` mirrors x for the right one, so at width 100 the branch tip
  // at 42 lands at 58.
  const branch = (side: 1 | -1) => {
    const at = (x: number) => (side === 1 ? x : width - x);
    const line = `<path d="M${at(-unit * 4)} ${unit * 6}Q${at(width * 0.2)} ${unit * 10} ${at(width * 0.42)} ${unit * 24}M${at(width * 0.14)} ${unit * 9}Q${at(width * 0.2)} ${unit * 26} ${at(width * 0.16)} ${unit * 38}" stroke="#6f4a44" stroke-width="${unit * 1.6}" fill="none" stroke-linecap="round"/>`;
    return (
      line +
      scatter(34, () => {
        const along = random.next();
        // Splits the blossoms between the hanging twig and the main branch. On the twig y runs
        // from 9 to 38 units, as in the path above; on the branch the squared `along` imitates its
        // bend, so halfway gives 6 + 0.25 * 18 = 10.5 units.
        const hangs = random.next() < 0.4;
        const x = hangs ? width * (0.14 + along * 0.03) : width * 0.42 * along;
        const y = hangs ? unit * (9 + along * 29) : unit * (6 + along * along * 18);
        return flower(
          at(x + random.between(-5, 5) * unit),
          y + random.between(-5, 5) * unit,
          unit * random.between(1.6, 3),
          random.pick(['#ffd3e0', '#ffc0d4', '#fff0f4']),
          '#f28fb0',
        );
      })
    );
  };
  const petals = scatter(36, () => {
    const [x, y] = [random.next() * width, random.next() * height];
    return `<ellipse cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" rx="${unit * 1.1}" ry="${unit * 0.6}" transform="rotate(${Math.round(random.next() * 180)} ${x.toFixed(1)} ${y.toFixed(1)})"/>`;
  });
  // The side is picked after the petals have taken their draws, though the branch comes first in
  // the markup.
  return `${branch(random.pick([1, -1]))}<g fill="#ffc4d6" opacity=".85">${petals}</g>`;
};

const snow: Effect = ({ width, height, unit }, random) =>
  `<g fill="#fff">${scatter(130, () => `<circle cx="${(random.next() * width).toFixed(1)}" cy="${(random.next() * height).toFixed(1)}" r="${(unit * random.between(0.25, 1)).toFixed(2)}" opacity="${random.between(0.5, 0.95).toFixed(2)}"/>`)}</g>`;

const rain: Effect = ({ width, height, unit }, random) =>
  `<path d="${scatter(130, () => `M${(random.next() * width).toFixed(1)} ${(random.next() * height).toFixed(1)}l${-unit * 1.2} ${unit * 6}`)}" stroke="#e6f2fb" stroke-opacity=".5" stroke-width="${unit * 0.28}"/>`;

/**
 * The fill finds its gradient by id, so no other element of the picture may use the same one.
 */
const glow: Effect = ({ width, height, unit }, random) =>
  `<radialGradient id="glow"><stop stop-color="#fffbd0"/><stop offset=".35" stop-color="#f5f08a" stop-opacity=".7"/><stop offset="1" stop-color="#d9f27a" stop-opacity="0"/></radialGradient><g fill="url(#glow)">${scatter(36, () => `<circle cx="${(random.next() * width).toFixed(1)}" cy="${(height * random.between(0.3, 1)).toFixed(1)}" r="${(unit * random.between(1.2, 3)).toFixed(1)}"/>`)}</g>`;

/**
 * A star with four points, traced clockwise from the top. At size 10 the waist is 1.6, so the line
 * runs from (0, -10) in to (1.6, -1.6) and out to (10, 0).
 */
const sparkles: Effect = ({ width, height, unit }, random) =>
  `<path fill="#fffdf0" opacity=".95" d="${scatter(26, () => {
    const [x, y, size] = [
      random.next() * width,
      random.next() * height,
      unit * random.between(0.9, 3),
    ];
    const waist = size * 0.16;
    return `M${x.toFixed(1)} ${(y - size).toFixed(1)}l${waist} ${size - waist}l${size - waist} ${waist}l${waist - size} ${waist}l${-waist} ${size - waist}l${-waist} ${waist - size}l${waist - size} ${-waist}l${size - waist} ${-waist}Z`;
  })}"/>`;

const leaves: Effect = ({ width, height, unit }, random) =>
  scatter(34, () => {
    const [x, y] = [random.next() * width, random.next() * height];
    return `<path d="M${x.toFixed(1)} ${y.toFixed(1)}q${unit * 1.6} ${-unit * 1.8} ${unit * 3.4} 0q${-unit * 1.6} ${unit * 1.8} ${-unit * 3.4} 0" fill="${random.pick(['#e8743a', '#d94f3d', '#f0b040'])}" transform="rotate(${Math.round(random.next() * 360)} ${x.toFixed(1)} ${y.toFixed(1)})"/>`;
  });

const fireworks: Effect = ({ width, height, unit }, random) =>
  scatter(5, () => {
    const [x, y] = [random.between(0.1, 0.9) * width, random.between(0.08, 0.4) * height];
    const color = random.pick(['#ff8fb3', '#ffe08a', '#8ff0ff', '#c9a2ff']);
    const size = unit * random.between(10, 19);
    const rays = scatter(18, (index) => {
      // Rays stand 20 degrees apart and start at 35% of the size, which leaves the middle of the
      // burst open.
      const angle = (index / 18) * Math.PI * 2;
      const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
      return `M${(x + dx * size * 0.35).toFixed(1)} ${(y + dy * size * 0.35).toFixed(1)}L${(x + dx * size).toFixed(1)} ${(y + dy * size).toFixed(1)}`;
    });
    return `<path d="${rays}" stroke="${color}" stroke-width="${unit * 0.6}" stroke-linecap="round"/>`;
  });

const bubbles: Effect = ({ width, height, unit }, random) =>
  `<g fill="#fff" fill-opacity=".18" stroke="#fff" stroke-opacity=".7" stroke-width="${unit * 0.25}">${scatter(36, () => `<circle cx="${(random.next() * width).toFixed(1)}" cy="${(random.next() * height).toFixed(1)}" r="${(unit * random.between(0.6, 2.6)).toFixed(1)}"/>`)}</g>`;

/**
 * Patterns are lowercase because the brief's text is. The word boundaries around "rain" keep
 * "train" and "rainbow" dry.
 */
const effects: readonly (readonly [RegExp, Effect])[] = [
  [/cherry blossom|sakura|spring/, blossoms],
  [/snow|winter|christmas/, snow],
  [/\brain\b|rainy|storm/, rain],
  [/firefl|lantern|fairy|magic/, glow],
  [/sparkle|glitter|idol|dreamy/, sparkles],
  [/autumn|maple/, leaves],
  [/firework|festival/, fireworks],
];
