import type { Look } from '../figure/look';
import { character, looks, person } from '../kit/cast';
import { images, type Picture } from '../kit/picture';
import { illustration, type SceneName, sparkle } from '../kit/scenes';
import { at, circle, linear, rect, silhouette, text } from '../kit/svg';

const portrait = { x: 0, y: 0, width: 123, height: 185 };

function example(name: string, scene: SceneName, look: Look, zoom?: number): Picture {
  return {
    file: `${images}/example_picture/i2i/${name}.jpg`,
    width: portrait.width,
    height: portrait.height,
    content: illustration(portrait, scene, character(look), zoom),
  };
}

const source: Look = { ...looks.mira, mood: 'laugh' };

/** The pencil drawing that the second example starts from: the edges of the finished picture. */
const pencilDrawing = `<filter id="pencil" color-interpolation-filters="sRGB"><feGaussianBlur stdDeviation=".5"/><feConvolveMatrix order="3" kernelMatrix="-1 -1 -1 -1 8 -1 -1 -1 -1" preserveAlpha="true"/><feColorMatrix values="-1.6 -1.6 -1.6 0 1  -1.6 -1.6 -1.6 0 .98  -1.6 -1.6 -1.6 0 .96  0 0 0 1 0"/></filter><g filter="url(#pencil)">${illustration(portrait, 'meadow', character(looks.hana))}</g>`;

function square(file: string, content: string, size = 128): Picture {
  return { file: `${images}/${file}`, width: size, height: size, content };
}

function portraitTile(tones: readonly string[], figure: string, scale = 0.5): string {
  return `${rect(0, 0, 128, 128, 0, `fill="${linear(tones, -35)}"`)}${circle(64, 58, 50, 'fill="#fff" fill-opacity=".35"')}${at({ x: 64, y: 70, scale }, figure)}`;
}

/** Someone still unknown. */
function surprise(tones: readonly string[], shade: string, look: Look): string {
  return [
    rect(0, 0, 128, 128, 0, `fill="${linear(tones, -35)}"`),
    at({ x: 64, y: 70, scale: 0.5 }, silhouette(shade, character(look))),
    text(64, 88, '?', { size: 54, weight: 800, fill: '#fff', anchor: 'middle' }),
    sparkle(22, 28, 8, '#FFE9B0'),
    sparkle(108, 22, 6, '#FFFFFF'),
    sparkle(112, 52, 4, '#FFE9B0'),
  ].join('');
}

const box = { x: 0, y: 0, width: 128, height: 128 };

export const examples: readonly Picture[] = [
  example('i2i_before', 'sakura', source),
  example('overall_0_after', 'sunset', {
    ...source,
    hair: ['rose'],
    eyes: ['violet'],
    outfitColor: '#F0604F',
    accessories: ['flower'],
  }),
  {
    file: `${images}/example_picture/i2i/overall_1_before.jpg`,
    ...{ width: portrait.width, height: portrait.height },
    content: pencilDrawing,
  },
  example('overall_1_after', 'meadow', looks.hana),
  example('depth_0_after', 'night', {
    ...looks.luna,
    accessories: [],
    hair: ['night'],
    eyes: ['blue'],
  }),
  example('depth_1_after', 'stage', {
    ...source,
    hair: ['honey'],
    outfit: 'dress',
    outfitColor: '#FF7AA8',
    mood: 'joy',
    accessories: ['ribbon'],
  }),
  example('canny_0_after', 'halloween', {
    ...source,
    hair: ['silver'],
    eyes: ['rose'],
    outfitColor: '#3A1470',
  }),
  example('canny_1_after', 'sunset', {
    ...source,
    hair: ['teal'],
    eyes: ['blue'],
    outfitColor: '#1F8087',
  }),

  square(
    'avatar/appearance/appearance_0.jpg',
    portraitTile(['#F3DDFB', '#FFD9C6'], person('mira')),
  ),
  square('avatar/appearance/appearance_3.jpg', portraitTile(['#D5E6FF', '#E9D6FA'], person('ren'))),
  square(
    'avatar/appearance/random/random_girl.jpg',
    surprise(['#E7B6F7', '#FF9E8A'], '#8E2FC0', looks.hana),
  ),
  square(
    'avatar/appearance/random/random_boy.jpg',
    surprise(['#9FC8FF', '#A98AF0'], '#4A2E9E', looks.ren),
  ),

  square(
    'avatar/i2c_example/i2c_example1.png',
    portraitTile(['#E4F7F0', '#FFF0DC'], person('nori', { mood: 'smile' })),
  ),
  square(
    'avatar/i2c_example/i2c_example2.png',
    `${illustration(box, 'room', '')}${at({ x: 92, y: 72, scale: 0.34 }, person('leo'))}${at({ x: 36, y: 76, scale: 0.34 }, person('coco'))}${at({ x: 64, y: 92, scale: 0.34 }, person('hana'))}`,
  ),
  square(
    'avatar/i2c_example/i2c_example3.png',
    `${illustration(box, 'sunset', '')}${at({ x: 42, y: 99, scale: 0.14 }, person('mira'))}`,
  ),

  {
    file: `${images}/image_size/1.jpg`,
    width: 120,
    height: 120,
    content: illustration({ ...box, width: 120, height: 120 }, 'sakura', person('nori')),
  },
  {
    file: `${images}/image_size/size_sample_1.jpg`,
    width: 96,
    height: 96,
    content: at({ scale: 0.75 }, portraitTile(['#FFE2D2', '#E9CDF6'], person('coco'))),
  },
];
