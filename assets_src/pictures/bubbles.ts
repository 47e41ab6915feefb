import { images } from '../kit/picture';
import { path, svgDocument } from '../kit/svg';

/** A closed line of `count` points, its radius given by each point's number. */
function around(
  count: number,
  radius: (i: number) => number,
  { width = 1, height = 0.74, join = 'L' }: { width?: number; height?: number; join?: 'L' | 'T' },
): string {
  const points = Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * 2 * Math.PI - Math.PI / 2;
    const x = 120 + Math.cos(angle) * radius(i) * width;
    const y = 90 + Math.sin(angle) * radius(i) * height;
    return `${x.toFixed(1)} ${y.toFixed(1)}`;
  });
  return `M${points.join(join)}Z`;
}

/** Arcs from bump to bump, as a cloud is drawn. */
function cloud(bumps: number, radiusX: number, radiusY: number, cy: number): string {
  const points = Array.from({ length: bumps }, (_, i) => {
    const angle = (i / bumps) * 2 * Math.PI;
    return [120 + Math.cos(angle) * radiusX, cy + Math.sin(angle) * radiusY] as const;
  });
  const arcs = points.map(([x, y], i) => {
    const [nextX, nextY] = points[(i + 1) % bumps]!;
    const r = (Math.hypot(nextX - x, nextY - y) * 0.56).toFixed(1);
    return `A${r} ${r} 0 0 1 ${nextX.toFixed(1)} ${nextY.toFixed(1)}`;
  });
  return `M${points[0]![0].toFixed(1)} ${points[0]![1].toFixed(1)}${arcs.join('')}Z`;
}

const dot = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${r * 2} 0a${r} ${r} 0 1 0 ${-r * 2} 0Z`;

const spikes = [1, 0.72, 0.94, 0.7, 1.04, 0.72, 0.92, 0.7];

/** Shapes in the order of the editor's strip: speech, boxes, thoughts, shouts, moods. */
const shapes: readonly string[] = [
  'M120 14C182 14 228 42 228 80C228 118 182 146 120 146C110 146 100 145 91 144C82 156 68 165 48 169C57 160 61 150 61 138C32 127 12 106 12 80C12 42 58 14 120 14Z',
  'M120 12C182 12 228 44 228 90C228 136 182 168 120 168C58 168 12 136 12 90C12 44 58 12 120 12Z',
  'M38 16H202Q226 16 226 40V112Q226 136 202 136H106L70 166L76 136H38Q14 136 14 112V40Q14 16 38 16Z',
  'M38 22H202Q226 22 226 46V134Q226 158 202 158H38Q14 158 14 134V46Q14 22 38 22Z',
  'M14 20H226V138H168L148 168L132 138H14Z',
  `${cloud(10, 88, 48, 72)}${dot(66, 146, 12)}${dot(40, 164, 7)}`,
  cloud(12, 92, 60, 90),
  around(32, (i) => 110 * spikes[i % 8]!, {}),
  around(44, (i) => (i % 2 === 0 ? 112 : 88), { height: 0.76 }),
  'M24 34L74 22L112 30L156 12L176 30L226 26L212 66L230 96L204 116L210 148L158 138L128 152L82 172L86 142L36 146L40 112L10 92L34 68Z',
  'M120 166C30 116 12 88 12 58C12 30 34 14 60 14C88 14 108 28 120 50C132 28 152 14 180 14C206 14 228 30 228 58C228 88 210 116 120 166Z',
  'M30 32Q74 16 120 28T212 28Q232 54 220 84T212 140Q166 156 124 144L104 170L92 146Q58 154 32 142Q10 114 22 86T30 32Z',
  'M62 18H178L226 84L186 140H146L164 170L112 140H54L14 84Z',
  'M78 20H162Q226 20 226 78Q226 136 162 136H150Q158 156 176 168Q140 164 122 136H78Q14 136 14 78Q14 20 78 20Z',
];

export const bubbles = shapes.map((shape, i) => ({
  file: `${images}/bubble/normal/normal_${`${i + 1}`.padStart(3, '0')}.svg`,
  svg: svgDocument(
    240,
    180,
    path(shape, 'fill="#fff" stroke="#212121" stroke-width="5" stroke-linejoin="round"'),
  ),
}));
