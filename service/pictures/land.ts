/*
 * Paints the land of a scene as SVG markup, to go over the sky and under the air effects. `land`
 * builds one `shade` function from the palette and hands it to the painter of the brief's place,
 * or to the seabed when the light is underwater. Painters join the markup of smaller helpers from
 * far to near, since later shapes cover earlier ones. They draw from the same `Random` that the
 * air effects use next, so one draw more or less here changes everything painted after it.
 */
import { mix } from '../../assets_src/kit/colors';
import type { Brief, Place } from './brief';
import type { Random } from './random';
import type { Canvas, Palette } from './sky';

type Painter = (canvas: Canvas, random: Random, shade: Shade, brief: Brief) => string;
/**
 * The colour of something on the land in this light, at a distance from 0 (near) to 1 (the
 * horizon).
 */
type Shade = (color: string, distance: number) => string;

/**
 * The record type demands a painter for each `Place`, so a new place does not compile until it has
 * one here. Within a painter the order of the calls sets both what covers what and who draws first
 * from `random`.
 */
const painters: Readonly<Record<Place, Painter>> = {
  none: () => '',
  hills: (canvas, random, shade) =>
    hills(canvas, random, shade, '#6fb56a') + grass(canvas, random, shade),
  flowers: (canvas, random, shade, brief) =>
    hills(canvas, random, shade, '#7bc26e') + flowerField(canvas, random, shade, brief),
  // Snowy words swap the fir rows for one white ridge. `ground` takes a finished colour, so it is
  // shaded here.
  mountains: (canvas, random, shade, brief) =>
    peaks(canvas, random, shade) +
    (/snow|winter|christmas|aurora/.test(brief.text)
      ? ground(canvas, random, shade('#eef4fb', 0))
      : firs(canvas, random, shade)),
  forest: (canvas, random, shade, brief) => woods(canvas, random, shade, brief),
  sea: (canvas, random, shade, brief) => sea(canvas, random, shade, brief),
  city: (canvas, random, shade, brief) => city(canvas, random, shade, brief),
  // The castle goes between the peaks and the grass, so that it hides the mountains behind it and
  // blades can cover its foot.
  castle: (canvas, random, shade) =>
    peaks(canvas, random, shade) + castle(canvas, shade) + grass(canvas, random, shade),
  room: (canvas, random, shade) => room(canvas, random, shade),
  desert: (canvas, random, shade) => hills(canvas, random, shade, '#e5b673'),
};

export function land(brief: Brief, palette: Palette, canvas: Canvas, random: Random): string {
  // Applies the dimming of the light first and then the haze of distance. The factor tops out at
  // 0.7, so something on the horizon is not mixed fully into `palette.low`.
  const shade: Shade = (color, distance) =>
    mix(mix(color, palette.dim, palette.dimming), palette.low, distance * 0.7);
  // Comes before the lookup because water overrides the place: a castle with a mermaid becomes a
  // seabed.
  if (brief.light === 'underwater') return seabed(canvas, random, shade);
  return painters[brief.place](canvas, random, shade, brief);
}

/** A smooth line from the left edge to the right one, closed along the bottom. */
function ridge({ width, height }: Canvas, random: Random, y: number, swing: number): string {
  // Four curves, each with its control point midway: at width 800 the first one bends at x 100 and
  // ends at 200. A ridge takes nine draws, one for the start and two a step.
  const steps = 4;
  let path = `M0 ${height}V${y + random.between(-swing, swing)}`;
  for (let step = 1; step <= steps; step += 1) {
    const x = (width / steps) * step;
    const middle = x - width / steps / 2;
    // A quadratic curve does not reach its control point, so that one swings wider than the end
    // points.
    path += `Q${middle.toFixed(1)} ${(y + random.between(-swing, swing) * 1.6).toFixed(1)} ${x.toFixed(1)} ${(y + random.between(-swing, swing) * 0.5).toFixed(1)}`;
  }
  return `${path}V${height}Z`;
}

function hills(canvas: Canvas, random: Random, shade: Shade, color: string): string {
  const { horizon, height, unit } = canvas;
  const depth = height - horizon;
  // From the farthest hill to the nearest. With the horizon at 60 and the height at 100 they start
  // around 60, 68, 76 and 84, and each fills down to the bottom, so the next one must be painted
  // over it.
  return [0.9, 0.6, 0.3, 0]
    .map((distance, index) => {
      const y = horizon + depth * index * 0.2;
      return `<path d="${ridge(canvas, random, y, unit * 5)}" fill="${shade(color, distance)}"/>`;
    })
    .join('');
}

/**
 * Lies 35% of the way from the horizon to the bottom edge: around 74 for a horizon at 60 and a
 * height of 100.
 */
function ground(canvas: Canvas, random: Random, color: string): string {
  const y = canvas.horizon + (canvas.height - canvas.horizon) * 0.35;
  return `<path d="${ridge(canvas, random, y, canvas.unit * 3)}" fill="${color}"/>`;
}

/**
 * Blades are rooted on the bottom edge and grow up, hence the negative lengths. All 60 share one
 * path element, as they have the same stroke.
 */
function grass({ width, height, unit }: Canvas, random: Random, shade: Shade): string {
  const blades = Array.from({ length: 60 }, () => {
    const [x, length] = [random.next() * width, unit * random.between(5, 13)];
    return `M${x.toFixed(1)} ${height}q${(random.between(-2, 2) * unit).toFixed(1)} ${(-length * 0.6).toFixed(1)} ${(random.between(-3, 3) * unit).toFixed(1)} ${(-length).toFixed(1)}`;
  });
  return `<path d="${blades.join('')}" stroke="${shade('#3f8f57', 0)}" stroke-width="${unit * 0.7}" fill="none" stroke-linecap="round"/>`;
}

/**
 * Five round petals, 72 degrees apart, around a heart. `size` is not quite the radius: at 10 the
 * petals have radius 5.2 and sit 6.2 from the centre, so the flower reaches 11.4. Also used for
 * the blossoms in the air.
 */
export function flower(x: number, y: number, size: number, color: string, heart: string): string {
  const petals = [0, 72, 144, 216, 288].map((turn) => {
    // Less 90 degrees, so that the first petal points up; angle 0 would point right.
    const angle = ((turn - 90) * Math.PI) / 180;
    const [dx, dy] = [Math.cos(angle) * size * 0.62, Math.sin(angle) * size * 0.62];
    return `<circle cx="${(x + dx).toFixed(1)}" cy="${(y + dy).toFixed(1)}" r="${(size * 0.52).toFixed(1)}"/>`;
  });
  return `<g fill="${color}">${petals.join('')}</g><circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${(size * 0.34).toFixed(1)}" fill="${heart}"/>`;
}

function flowerField(canvas: Canvas, random: Random, shade: Shade, brief: Brief): string {
  const { width, height, horizon, unit } = canvas;
  // Sunflowers and hydrangeas keep their own colours; the tint of the scene counts only for other
  // fields.
  const colors = /sunflower/.test(brief.text)
    ? ['#f6c734', '#f2b01e']
    : /hydrangea/.test(brief.text)
      ? ['#8aa6ef', '#b49cf0', '#7cc4ee']
      : [brief.tint ?? '#f58fb0', '#fff4f6', '#f7c65d', '#c79bf2'];
  const heart = /sunflower/.test(brief.text) ? '#7a4a21' : '#f9d96a';
  // Sorted from far to near, so that near flowers cover far ones. The power below 1 raises the
  // values, 0.5 to about 0.57, and so moves flowers towards the viewer.
  const flowers = Array.from({ length: 150 }, () => random.next() ** 0.8)
    .sort((a, b) => a - b)
    .map((depth) => {
      // Depth 0 lies a fifth of the way down the ground and depth 1 just past the bottom edge, so
      // the field does not stop short of it.
      const y = horizon + (height - horizon) * (0.2 + depth * 0.82);
      return flower(
        random.next() * width,
        y,
        unit * (0.6 + depth * 3.6),
        shade(random.pick(colors), 0.5 - depth / 2),
        shade(heart, 0.4 - depth * 0.4),
      );
    });
  return flowers.join('');
}

function peaks(canvas: Canvas, random: Random, shade: Shade): string {
  const { width, height, horizon, unit } = canvas;
  // Needs a count of at least 2: the peaks spread from edge to edge over count - 1 gaps, and with
  // one peak the division gives NaN.
  const range = (count: number, tall: number, distance: number) =>
    Array.from({ length: count }, (_, index) => {
      const x = (width / (count - 1)) * index + random.between(-6, 6) * unit;
      const top = horizon - unit * tall * random.between(0.6, 1.15);
      // Wider than half a gap, so neighbours overlap into one range. At width 100 and unit 1, five
      // peaks stand 25 apart and reach 32 to each side.
      const half = width / count + unit * 12;
      const base = horizon + unit * 8;
      // Finds where the snow meets the flanks. With a rise of 42 over 32 the slope is about 1.31,
      // so 7 units below the top the corners of the cap lie about 5.3 to either side.
      const slope = (base - top) / half;
      const cap = unit * 7;
      return `<path d="M${x - half} ${base}L${x} ${top}L${x + half} ${base}Z" fill="${shade('#6d83a8', distance)}"/>
        <path d="M${x} ${top}L${x + cap / slope} ${top + cap}l${-cap * 0.35} ${-cap * 0.3}l${-cap * 0.3} ${cap * 0.45}l${-cap * 0.35} ${-cap * 0.4}L${x - cap / slope} ${top + cap}Z" fill="${shade('#ffffff', distance * 0.5)}"/>`;
    }).join('');
  // Starts 2 units above the bases of the peaks and is painted last, to hide their straight lower
  // edges.
  const foot = `<rect y="${horizon + unit * 6}" width="${width}" height="${height}" fill="${shade('#6aa583', 0.4)}"/>`;
  return range(5, 34, 0.8) + range(4, 22, 0.45) + foot;
}

/**
 * Three overlapping tiers, narrower towards the top. With base and size at 100, the lowest spans y
 * 92 to 50 and the highest 42 to 0, so before rounding the tree is exactly `size` tall.
 */
function fir(x: number, base: number, size: number): string {
  const tier = (level: number) => {
    const [half, top] = [size * (0.36 - level * 0.09), base - size * (0.3 + level * 0.25)];
    return `M${(x - half).toFixed(1)} ${(top + size * 0.22).toFixed(1)}L${x.toFixed(1)} ${(top - size * 0.2).toFixed(1)}L${(x + half).toFixed(1)} ${(top + size * 0.22).toFixed(1)}Z`;
  };
  return `${tier(0)}${tier(1)}${tier(2)}M${x - size * 0.04} ${base}h${size * 0.08}v${-size * 0.2}h${-size * 0.08}Z`;
}

function firs(canvas: Canvas, random: Random, shade: Shade): string {
  const { width, height, horizon, unit } = canvas;
  const row = (y: number, size: number, distance: number, color: string) => {
    // Trees stand half a size apart, so the count has to round up to reach the right edge: width
    // 100 and size 14 give 15 trees.
    const count = Math.ceil(width / (size * 0.5));
    const trees = Array.from({ length: count }, (_, index) =>
      fir(
        index * size * 0.5 + random.between(-0.15, 0.15) * size,
        y + random.between(0, 2) * unit,
        size * random.between(0.8, 1.2),
      ),
    );
    // The strip from y down is part of the path and serves as the ground of the row. Trees are
    // shifted only downwards from y, so none floats above it.
    return `<path d="${trees.join('')}M0 ${y}H${width}V${height}H0Z" fill="${shade(color, distance)}"/>`;
  };
  return (
    row(horizon + unit * 8, unit * 14, 0.55, '#4d8f6d') +
    row(horizon + (height - horizon) * 0.35, unit * 22, 0.25, '#3b7a5a') +
    row(horizon + (height - horizon) * 0.75, unit * 30, 0, '#2c6148')
  );
}

function woods(canvas: Canvas, random: Random, shade: Shade, brief: Brief): string {
  const { width, height, horizon, unit } = canvas;
  // The same words make leaves fall in the air effects, so both lists should change together.
  const leaves = /autumn|maple/.test(brief.text)
    ? ['#e0783c', '#d9523f', '#eba53f']
    : ['#5ea768', '#469062', '#77b96a'];
  const layer = (count: number, distance: number, size: number) =>
    Array.from({ length: count }, (_, index) => {
      // One tree to a slot, kept off the slot's edges: with five trees on a width of 100, the
      // first stands between 4 and 16.
      const x = (width / count) * (index + random.between(0.2, 0.8));
      const trunk = size * 0.12;
      const top = horizon - size * random.between(0.4, 0.9);
      const crown = Array.from(
        { length: 5 },
        () =>
          `<circle cx="${(x + random.between(-0.5, 0.5) * size).toFixed(1)}" cy="${(top + random.between(-0.35, 0.25) * size).toFixed(1)}" r="${(size * random.between(0.3, 0.45)).toFixed(1)}" fill="${shade(random.pick(leaves), distance)}"/>`,
      );
      // The trunk runs down to the bottom edge; the floor painted after each layer hides its lower
      // part. `trunk` is half the width at the foot.
      return `<path d="M${x - trunk} ${height}L${x - trunk * 0.6} ${top}h${trunk * 1.2}L${x + trunk} ${height}Z" fill="${shade('#6b4a3a', distance)}"/>${crown.join('')}`;
    }).join('');
  const floor = (share: number, distance: number) =>
    `<path d="${ridge(canvas, random, horizon + (height - horizon) * share, unit * 3)}" fill="${shade(leaves[1] ?? '#469062', distance)}"/>`;
  // Trees and floors alternate, so that the first floor covers the feet of the far trees but not
  // the near ones.
  return (
    layer(9, 0.85, unit * 22) +
    floor(0.1, 0.55) +
    layer(5, 0.4, unit * 34) +
    floor(0.42, 0.2) +
    grass(canvas, random, shade)
  );
}

function sea(canvas: Canvas, random: Random, shade: Shade, brief: Brief): string {
  const { width, height, horizon, unit } = canvas;
  const water = `<linearGradient id="sea" x2="0" y2="1"><stop stop-color="${shade('#7fd0e8', 0.5)}"/><stop offset=".5" stop-color="${shade('#2c9ccc', 0.05)}"/><stop offset="1" stop-color="${shade('#1570a6', 0)}"/></linearGradient><rect y="${horizon}" width="${width}" height="${height - horizon}" fill="url(#sea)"/>`;
  const glints = Array.from({ length: 70 }, () => {
    // The power above 1 gathers the glints near the horizon, 0.5 becoming about 0.33, where they
    // are also shortest: 1 unit there against up to 10 close by.
    const depth = random.next() ** 1.6;
    const [x, y] = [random.next() * width, horizon + depth * (height - horizon) * 0.8];
    const length = unit * (1 + depth * 9);
    return `M${x.toFixed(1)} ${y.toFixed(1)}h${length.toFixed(1)}`;
  });
  const shine = `<path d="${glints.join('')}" stroke="#ffffff" stroke-opacity=".5" stroke-width="${unit * 0.45}" stroke-linecap="round"/>`;
  const ship = /ship|boat|sail/.test(brief.text)
    ? sailingShip(width * 0.26, horizon + unit * 3, unit * 15, shade)
    : '';
  // The sand repeats the curve of the white shape 2% of the height lower, which leaves a strip of
  // foam along the water.
  const beach = `<path d="M0 ${height}V${height * 0.9}Q${width * 0.4} ${height * 0.8} ${width} ${height * 0.93}V${height}Z" fill="#ffffff" opacity=".75"/><path d="M0 ${height}V${height * 0.92}Q${width * 0.4} ${height * 0.82} ${width} ${height * 0.95}V${height}Z" fill="${shade('#f7dfae', 0)}"/>`;
  return water + shine + ship + beach;
}

/**
 * `y` is the top of the hull, and the sails rise from just above it. At size 10 the hull is 12
 * wide at the top and 8 at the bottom, and the taller sail ends 10.5 above `y`.
 */
function sailingShip(x: number, y: number, size: number, shade: Shade): string {
  return `<path d="M${x - size * 0.6} ${y}h${size * 1.2}l${-size * 0.2} ${size * 0.28}h${-size * 0.8}Z" fill="${shade('#7a4b32', 0.1)}"/><path d="M${x} ${y - size * 0.05}v${-size}q${size * 0.5} ${size * 0.5} ${size * 0.5} ${size}ZM${x - size * 0.06} ${y - size * 0.05}v${-size * 0.8}q${-size * 0.4} ${size * 0.4} ${-size * 0.42} ${size * 0.8}Z" fill="${shade('#fff8ec', 0)}"/>`;
}

function city(canvas: Canvas, random: Random, shade: Shade, brief: Brief): string {
  const { width, height, horizon, unit } = canvas;
  const isDark = brief.light === 'night' || brief.light === 'sunset';
  const lamps = /neon|cyberpunk/.test(brief.text)
    ? ['#ff5fa8', '#5ff0ff', '#c58bff', '#ffe27a']
    : ['#ffe6a3', '#ffd37a', '#fff4d6'];
  const row = (distance: number, tall: number, base: number) => {
    let [x, houses] = [-unit * 4, ''];
    // Each turn moves x on by the width of a house, at least 9 units, so the loop ends only if
    // `unit` is above zero.
    while (x < width) {
      const [wide, high] = [unit * random.between(9, 17), unit * tall * random.between(0.55, 1.15)];
      const color = shade(random.pick(['#7c86a8', '#8d7f9f', '#6f8fa6', '#a08a8a']), distance);
      // One pixel wider than the step to the next house, so no gap shows between them. The height
      // runs past the bottom edge on purpose; `base` only sets how high the roof is.
      houses += `<rect x="${x.toFixed(1)}" y="${(base - high).toFixed(1)}" width="${(wide + 1).toFixed(1)}" height="${height}" fill="${color}"/>`;
      // Windows go on 10 units below the base line, because the walls do too and the street or the
      // next row may leave them in view.
      for (let floor = unit * 2.5; floor < high + unit * 10; floor += unit * 3.6) {
        // Keeps a margin on the right: in a house 12 units wide the columns start at 1.6, 4.8 and
        // 8, and the last window ends at 9.6.
        for (let column = unit * 1.6; column < wide - unit * 2; column += unit * 3.2) {
          if (random.next() < 0.45) continue;
          // Lamps skip `shade`, so they stay bright in the dark, while daytime panes take the
          // light of the scene. Only lamps cost another draw.
          const light = isDark ? random.pick(lamps) : shade('#dff3ff', distance);
          houses += `<rect x="${(x + column).toFixed(1)}" y="${(base - high + floor).toFixed(1)}" width="${unit * 1.6}" height="${unit * 1.9}" fill="${light}" opacity="${(isDark ? 0.95 - distance * 0.5 : 0.6).toFixed(2)}"/>`;
        }
      }
      x += wide;
    }
    return houses;
  };
  // Narrows from the full width to 24% of it. It ends 4 units below the base of the near houses,
  // so it seems to start between them.
  const street = `<path d="M0 ${height}L${width * 0.38} ${horizon + unit * 16}h${width * 0.24}L${width} ${height}Z" fill="${shade('#565a70', 0.05)}"/>`;
  return row(0.75, 46, horizon + unit * 4) + row(0.35, 34, horizon + unit * 12) + street;
}

function castle({ width, horizon, unit }: Canvas, shade: Shade): string {
  const [x, y, size] = [width * 0.68, horizon + unit * 8, unit];
  const wall = shade('#e9e1ee', 0.25);
  const roof = shade('#7c6fc2', 0.15);
  // Offsets count in units from x to the left wall of a tower. The roof juts out 0.8 to each side
  // and rises 1.7 times the width, so the main tower, 9 wide and 28 tall, ends 43.3 units above y.
  const tower = (offset: number, wide: number, tall: number) =>
    `<rect x="${x + offset * size}" y="${y - tall * size}" width="${wide * size}" height="${tall * size}" fill="${wall}"/><path d="M${x + (offset - 0.8) * size} ${y - tall * size}h${(wide + 1.6) * size}L${x + (offset + wide / 2) * size} ${y - (tall + wide * 1.7) * size}Z" fill="${roof}"/><rect x="${x + (offset + wide / 2 - 0.6) * size}" y="${y - (tall - 3) * size}" width="${1.2 * size}" height="${2.4 * size}" rx="${0.6 * size}" fill="${shade('#ffd98a', 0)}"/>`;
  // The wall goes over the inner edges of the side towers, and the main tower over the wall.
  return `${tower(-14, 5, 18)}${tower(9, 5, 20)}<rect x="${x - 11 * size}" y="${y - 13 * size}" width="${22 * size}" height="${14 * size}" fill="${wall}"/>${tower(-5, 9, 28)}`;
}

function room({ width, height, unit }: Canvas, random: Random, shade: Shade): string {
  const [left, top, wide, high] = [width * 0.3, height * 0.08, width * 0.62, height * 0.46];
  const wall = shade('#f3dfc9', 0);
  // The even-odd rule cuts the window out of the wall, so the sky painted earlier shows through
  // it.
  const frame = `<path fill-rule="evenodd" fill="${wall}" d="M0 0H${width}V${height}H0ZM${left} ${top}v${high}h${wide}v${-high}Z"/><path d="M${left} ${top}h${wide}v${high}h${-wide}ZM${left + wide / 2} ${top}v${high}M${left} ${top + high * 0.45}h${wide}" fill="none" stroke="${shade('#a8754f', 0)}" stroke-width="${unit * 1.5}"/>`;
  const floor = `<rect y="${height * 0.8}" width="${width}" height="${height * 0.2}" fill="${shade('#b98256', 0)}"/>`;
  const colors = ['#d9644f', '#4d8fb8', '#e3b34f', '#6ba06b', '#8a6fb5'];
  const shelf = (y: number) => {
    let [x, books] = [unit * 2, ''];
    // The last book starts more than 6 units before the window and is at most 2.6 thick, so none
    // reaches the opening.
    while (x < left - unit * 6) {
      const [thick, tall] = [unit * random.between(1.2, 2.6), unit * random.between(8, 12)];
      books += `<rect x="${x.toFixed(1)}" y="${(y - tall).toFixed(1)}" width="${thick.toFixed(1)}" height="${tall.toFixed(1)}" rx="${unit * 0.3}" fill="${shade(random.pick(colors), 0)}"/>`;
      x += thick;
    }
    return `${books}<rect y="${y}" width="${left - unit * 4}" height="${unit * 1.4}" fill="${shade('#8d5f3f', 0)}"/>`;
  };
  return frame + floor + [0.2, 0.4, 0.6].map((share) => shelf(height * share)).join('');
}

function seabed(canvas: Canvas, random: Random, shade: Shade): string {
  const { width, height, unit } = canvas;
  // Measured from the full height and not from the horizon, which plays no part under water.
  const sand = `<path d="${ridge(canvas, random, height * 0.86, unit * 3)}" fill="${shade('#f0dca8', 0)}"/>`;
  const corals = Array.from({ length: 16 }, () => {
    const [x, tall] = [random.next() * width, unit * random.between(10, 28)];
    const color = shade(random.pick(['#ff7d8f', '#ffa35c', '#d77be0', '#5fd0a0']), 0);
    // A stem and two arms, rooted at the bottom edge. On a coral 20 tall the right arm leaves at 7
    // and ends at 15, the left one leaves at 4 and ends at 13.
    return `<path d="M${x} ${height}q${random.between(-8, 8) * unit} ${-tall * 0.5} 0 ${-tall}M${x} ${height - tall * 0.35}q${unit * 5} ${-tall * 0.1} ${unit * 5} ${-tall * 0.4}M${x} ${height - tall * 0.2}q${-unit * 5} ${-tall * 0.1} ${-unit * 5} ${-tall * 0.45}" stroke="${color}" stroke-width="${unit * 2}" fill="none" stroke-linecap="round"/>`;
  });
  return sand + corals.join('');
}
