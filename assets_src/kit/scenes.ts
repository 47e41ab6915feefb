import { at, blurred, circle, clipped, linear, path, radial, rect } from './svg';

/** Backdrops of the illustrations that the pictures show, each painted on 600 by 900. */
export type SceneName = keyof typeof scenes;

/** Fixed pseudo-random numbers, so that stars and petals fall the same way at every rendering. */
export function scatter(
  count: number,
  seed: number,
): readonly (readonly [number, number, number])[] {
  let state = seed;
  const next = () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
  return Array.from({ length: count }, () => [next(), next(), next()] as const);
}

export function sparkle(x: number, y: number, size: number, fill: string): string {
  const d = `M0 ${-size} Q${size * 0.14} ${-size * 0.14} ${size} 0 Q${size * 0.14} ${size * 0.14} 0 ${size} Q${-size * 0.14} ${size * 0.14} ${-size} 0 Q${-size * 0.14} ${-size * 0.14} 0 ${-size}Z`;
  return at({ x, y }, path(d, `fill="${fill}"`));
}

function cloud(x: number, y: number, scale: number, fill: string, opacity = 1): string {
  const d =
    'M-90 24 C-118 24 -118 -14 -86 -16 C-84 -48 -40 -58 -22 -34 C-4 -64 52 -54 52 -16 C92 -24 104 24 74 24Z';
  return at({ x, y, scale }, path(d, `fill="${fill}" fill-opacity="${opacity}"`));
}

function petals(count: number, seed: number, fill: string): string {
  return scatter(count, seed)
    .map(([x, y, z]) =>
      at(
        { x: x * 600, y: y * 900, turn: z * 360, scale: 0.7 + z * 0.9 },
        path(
          'M0 -12 C10 -10 12 6 0 13 C-12 6 -10 -10 0 -12Z',
          `fill="${fill}" fill-opacity="${0.6 + z * 0.4}"`,
        ),
      ),
    )
    .join('');
}

function stars(count: number, seed: number, height: number): string {
  return scatter(count, seed)
    .map(([x, y, z]) =>
      z > 0.86
        ? sparkle(x * 600, y * height, 9 + z * 6, '#FFF3D6')
        : circle(x * 600, y * height, 1.4 + z * 2, `fill="#fff" fill-opacity="${0.4 + z * 0.6}"`),
    )
    .join('');
}

const sky = (tones: readonly string[]) => rect(0, 0, 600, 900, 0, `fill="${linear(tones)}"`);

function sunset(): string {
  const waves = [640, 690, 745, 810]
    .map((y, i) =>
      path(
        `M0 ${y} Q75 ${y - 14} 150 ${y} T300 ${y} T450 ${y} T600 ${y} V900 H0Z`,
        `fill="${['#C4559E', '#A23D9C', '#7F2A92', '#5F1C82'][i]}"`,
      ),
    )
    .join('');
  return [
    sky(['#FF9F7A', '#FFCB8E 34%', '#FFA58C 55%', '#E8709A 72%']),
    circle(
      410,
      430,
      210,
      `fill="${radial(['#FFF0B8 0% 0.9', '#FFD98A 45% 0.45', '#FFB48A 100% 0'])}"`,
    ),
    circle(410, 430, 96, 'fill="#FFF3CF"'),
    cloud(130, 250, 1.1, '#FFE3CB', 0.85),
    cloud(480, 170, 0.8, '#FFE3CB', 0.7),
    cloud(60, 430, 0.7, '#FFD3BF', 0.8),
    path(
      'M0 610 L90 560 L170 600 L250 575 L330 612 L600 604 V680 H0Z',
      'fill="#B1549F" fill-opacity=".55"',
    ),
    waves,
    path(
      'M330 660 h160 M356 690 h112 M380 726 h70 M350 770 h120',
      'stroke="#FFE0B0" stroke-opacity=".75" stroke-width="7" stroke-linecap="round"',
    ),
  ].join('');
}

function sakura(): string {
  const puffs = scatter(26, 77)
    .map(([x, y, z]) =>
      circle(
        -30 + x * 420,
        -30 + y * 250 * (1 - x * 0.55),
        46 + z * 34,
        `fill="${['#FFC2D8', '#FFB0CC', '#FFD5E4'][Math.floor(z * 3)]}"`,
      ),
    )
    .join('');
  return [
    sky(['#BFE3FF', '#E9E4FF 45%', '#FFEAF2 70%']),
    cloud(430, 330, 1.2, '#FFFFFF', 0.9),
    cloud(230, 420, 0.7, '#FFFFFF', 0.8),
    path('M0 640 Q150 560 320 630 T600 600 V900 H0Z', 'fill="#A9DDB8"'),
    path('M0 720 Q200 640 420 710 T600 690 V900 H0Z', 'fill="#7CCB9C"'),
    path('M0 820 Q240 760 600 810 V900 H0Z', 'fill="#5DB98A"'),
    path(
      'M-20 620 C40 420 20 260 -40 120 L40 100 C70 200 76 250 70 330 C120 260 180 220 260 190 L266 204 C180 250 110 330 92 420 C84 500 88 570 110 660Z',
      `fill="${linear(['#8B5A6B', '#5F3A4E'])}"`,
    ),
    puffs,
    petals(34, 5, '#FF9CBF'),
  ].join('');
}

function night(): string {
  const towers = [
    [0, 560, 90],
    [80, 500, 80],
    [150, 590, 70],
    [210, 460, 90],
    [290, 550, 70],
    [350, 520, 90],
    [430, 440, 80],
    [500, 570, 110],
  ] as const;
  const windows = towers
    .flatMap(([x, y, width], tower) =>
      scatter(16, tower + 3).map(([a, b, z]) => {
        const column = Math.floor(a * (width / 22 - 1));
        const row = Math.floor(b * 11);
        return rect(
          x + 12 + column * 22,
          y + 24 + row * 34,
          10,
          16,
          2,
          `fill="${z > 0.4 ? '#FFD27A' : '#FF9F8A'}" fill-opacity=".9"`,
        );
      }),
    )
    .join('');
  return [
    sky(['#241046', '#4A1C86 45%', '#A0449F 78%', '#FF9A8A 110%']),
    circle(440, 190, 150, `fill="${radial(['#FFF1C9 0% 0.5', '#FFF1C9 100% 0'])}"`),
    circle(440, 190, 62, 'fill="#FFF1C9"'),
    circle(464, 172, 54, 'fill="#341565" fill-opacity=".92"'),
    stars(70, 11, 460),
    towers
      .map(([x, y, width]) => rect(x, y, width, 500, 6, `fill="${linear(['#3B1670', '#1F0B40'])}"`))
      .join(''),
    windows,
    path('M0 800 Q300 760 600 800 V900 H0Z', 'fill="#1A0836"'),
  ].join('');
}

function meadow(): string {
  const flowers = scatter(30, 21)
    .map(([x, y, z]) =>
      at(
        { x: x * 600, y: 690 + y * 200, scale: 0.6 + y * 0.8 },
        `${[0, 72, 144, 216, 288].map((turn) => `<ellipse cx="0" cy="-9" rx="6.5" ry="9" fill="${['#FFFFFF', '#FFD873', '#FF9FC0'][Math.floor(z * 3)]}" transform="rotate(${turn})"/>`).join('')}${circle(0, 0, 5, 'fill="#FF8A3D"')}`,
      ),
    )
    .join('');
  return [
    sky(['#6FC3FF', '#BDE9FF 50%', '#F4FBE4 70%']),
    circle(
      120,
      160,
      170,
      `fill="${radial(['#FFF7CF 0% 0.95', '#FFF7CF 35% 0.6', '#FFF7CF 100% 0'])}"`,
    ),
    cloud(420, 200, 1.4, '#FFFFFF', 0.95),
    cloud(160, 350, 0.9, '#FFFFFF', 0.85),
    cloud(560, 400, 0.8, '#FFFFFF', 0.8),
    path('M0 600 Q140 500 300 580 T600 540 V900 H0Z', 'fill="#A7E3B4"'),
    path('M0 680 Q220 590 400 660 T600 640 V900 H0Z', 'fill="#74D2A0"'),
    path('M0 760 Q260 690 600 750 V900 H0Z', 'fill="#4FBE8E"'),
    flowers,
  ].join('');
}

export function pumpkin(x: number, y: number, scale: number): string {
  const lobes = [-34, 34, -18, 18, 0]
    .map(
      (dx, i) =>
        `<ellipse cx="${dx}" cy="0" rx="${[24, 24, 24, 24, 22][i]}" ry="${[32, 32, 37, 37, 39][i]}" fill="${['#E5660F', '#E5660F', '#F57C1F', '#F57C1F', '#FF9440'][i]}"/>`,
    )
    .join('');
  return at(
    { x, y, scale },
    `${path('M-4 -36 q-4 -18 12 -24 l6 8 q-8 4 -6 16Z', 'fill="#4E8A4A"')}${lobes}<g fill="#5A1B08"><path d="M-26 -4 L-16 -18 L-6 -4Z M6 -4 L16 -18 L26 -4Z"/><path d="M-28 8 Q0 20 28 8 Q20 30 0 30 Q-20 30 -28 8Z"/></g><path d="M-8 13 h9 v8 h-9Z M8 29 v-7 h8 v4Z" fill="#FF9440"/>`,
  );
}

export function bat(x: number, y: number, scale: number, fill = '#2A0C4E'): string {
  return at(
    { x, y, scale },
    path(
      'M0 -8 L5 -16 L9 -7 C22 -24 44 -22 58 -8 C46 -8 42 0 40 8 C32 0 24 2 20 10 C14 4 6 8 0 18 C-6 8 -14 4 -20 10 C-24 2 -32 0 -40 8 C-42 0 -46 -8 -58 -8 C-44 -22 -22 -24 -9 -7 L-5 -16Z',
      `fill="${fill}"`,
    ),
  );
}

function halloween(): string {
  return [
    sky(['#3A1470', '#7A2A9A 40%', '#FF7A3D 85%']),
    circle(
      300,
      330,
      230,
      `fill="${radial(['#FFE9A8 0% 0.7', '#FFB45C 60% 0.25', '#FFB45C 100% 0'])}"`,
    ),
    circle(300, 330, 140, 'fill="#FFE3A0"'),
    stars(40, 9, 380),
    bat(130, 190, 1.1),
    bat(470, 240, 0.8),
    bat(430, 120, 0.6),
    path('M0 690 Q160 620 320 680 T600 660 V900 H0Z', 'fill="#4A1A7C"'),
    path('M0 780 Q240 710 600 770 V900 H0Z', 'fill="#2E0E56"'),
    pumpkin(90, 800, 1.3),
    pumpkin(520, 820, 1.6),
  ].join('');
}

function room(): string {
  const books = [0, 1, 2, 3, 4, 5, 6]
    .map((i) =>
      rect(
        40 + i * 24,
        350 - (i % 3) * 12,
        19,
        90 + (i % 3) * 12,
        4,
        `fill="${['#FF7A6B', '#8109B7', '#FFC145', '#5ED3C4', '#FF8FB8', '#A753CD', '#FF8A3D'][i]}"`,
      ),
    )
    .join('');
  return [
    sky(['#FFE9D6', '#FFD9C4']),
    rect(250, 90, 300, 330, 150, 'fill="#FFF8EE"'),
    clipped(
      rect(266, 106, 268, 298, 134, ''),
      `${rect(266, 106, 268, 298, 0, `fill="${linear(['#8FD3FF', '#D9F2FF'])}"`)}${cloud(420, 230, 0.9, '#FFFFFF')}${path('M260 340 Q340 290 420 340 T560 330 V420 H260Z', 'fill="#7CCB9C"')}`,
    ),
    path('M400 100 V410 M260 270 H540', 'stroke="#FFF8EE" stroke-width="12"'),
    rect(24, 440, 200, 14, 7, 'fill="#C98A63"'),
    books,
    rect(0, 700, 600, 200, 0, `fill="${linear(['#D99E76', '#C08058'])}"`),
    rect(0, 690, 600, 16, 0, 'fill="#E8B48E"'),
    path(
      'M500 690 q-6 -70 -50 -110 q50 10 58 60 q-6 -80 30 -130 q20 70 -8 130 q30 -40 60 -40 q-30 40 -50 90Z',
      'fill="#4FBE8E"',
    ),
    path('M470 680 h84 l-12 70 h-60Z', 'fill="#FF8A6B"'),
  ].join('');
}

function stage(): string {
  const beams = [-30, -12, 10, 30]
    .map(
      (turn, i) =>
        `<g transform="translate(${120 + i * 120} -20) rotate(${-turn})">${path('M-12 0 L12 0 L110 800 L-110 800Z', `fill="${linear([`${['#FFD27A', '#FF9FC0', '#9FE8FF', '#FFD27A'][i]} 0% 0.6`, '#FFFFFF 90% 0'])}"`)}</g>`,
    )
    .join('');
  const crowd = scatter(26, 31)
    .map(([x, , z], i) => circle(i * 24 + x * 10, 860 - z * 30, 26, 'fill="#1A0836"'))
    .join('');
  return [
    sky(['#2A0C56', '#6A1FA8 50%', '#E0589E 95%']),
    beams,
    stars(30, 41, 700),
    blurred(8, '<ellipse cx="300" cy="770" rx="260" ry="40" fill="#FFB8E0" fill-opacity=".6"/>'),
    crowd,
  ].join('');
}

const scenes = { sunset, sakura, night, meadow, halloween, room, stage } as const;

function scene(name: SceneName): string {
  return scenes[name]();
}

export interface Box {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly radius?: number;
}

/** An illustration as people make them: a figure in a scene, cut to the box. */
export function illustration(box: Box, name: SceneName, figure: string, zoom = 1.9): string {
  const { x, y, width, height, radius = 0 } = box;
  const painted = `${scene(name)}${at({ x: 300, y: 470, scale: zoom }, figure)}`;
  return clipped(
    rect(x, y, width, height, radius, ''),
    `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 600 900" preserveAspectRatio="xMidYMid slice">${painted}</svg>`,
  );
}
