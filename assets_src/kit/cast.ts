import { figure } from '../figure/figure';
import { type Look, lookWith } from '../figure/look';
import { clipped, rect } from './svg';

/** The people whom the guides follow from picture to picture. */
export const looks = {
  mira: lookWith({ accessories: ['star'] }),
  coco: lookWith({
    hair: ['peach'],
    cut: 'bob',
    eyes: ['green'],
    outfit: 'hoodie',
    accessories: ['beret'],
    mood: 'laugh',
  }),
  ren: lookWith({ gender: 'male', hair: ['night'], eyes: ['blue'] }),
  hana: lookWith({
    hair: ['rose'],
    cut: 'twintails',
    bangs: 'soft',
    eyes: ['violet'],
    outfit: 'dress',
    outfitColor: '#FF7A6B',
    mood: 'laugh',
  }),
  leo: lookWith({
    gender: 'male',
    hair: ['cocoa'],
    outfit: 'hoodie',
    outfitColor: '#FF8A3D',
    skin: 'deep',
    accessories: ['headphones'],
    mood: 'laugh',
  }),
  nori: lookWith({
    hair: ['honey'],
    cut: 'wavy',
    bangs: 'soft',
    eyes: ['blue'],
    outfit: 'hoodie',
    outfitColor: '#8109B7',
    accessories: ['flower'],
    mood: 'joy',
  }),
  luna: lookWith({
    hair: ['silver'],
    eyes: ['violet'],
    outfit: 'cape',
    outfitColor: '#510290',
    accessories: ['witch'],
    mood: 'laugh',
  }),
};

/** The figure down to its waist, at y = 266: all that the guides have room for. */
export function character(look: Look): string {
  return clipped(rect(-240, -240, 480, 506, 0, ''), figure(look));
}

export function person(name: keyof typeof looks, change: Partial<Look> = {}): string {
  return character({ ...looks[name], ...change });
}
