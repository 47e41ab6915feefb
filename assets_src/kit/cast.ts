import { type CharacterLook, character } from './character';

/** The people whom the guides follow from picture to picture. */
export const looks = {
  mira: {
    hair: 'violet',
    cut: 'long',
    eyes: 'amber',
    outfit: 'sailor',
    outfitColor: '#8109B7',
    extra: 'star',
  },
  coco: {
    hair: 'peach',
    cut: 'bob',
    eyes: 'green',
    outfit: 'hoodie',
    outfitColor: '#5ED3C4',
    extra: 'beret',
    mood: 'laugh',
  },
  ren: { hair: 'night', cut: 'short', eyes: 'blue', outfit: 'shirt', outfitColor: '#3D3472' },
  hana: {
    hair: 'rose',
    cut: 'twintails',
    eyes: 'violet',
    outfit: 'dress',
    outfitColor: '#FF7A6B',
    mood: 'laugh',
  },
  leo: {
    hair: 'cocoa',
    cut: 'short',
    eyes: 'amber',
    outfit: 'hoodie',
    outfitColor: '#FF8A3D',
    skin: 'deep',
    extra: 'headphones',
    mood: 'laugh',
  },
  nori: {
    hair: 'honey',
    cut: 'wavy',
    eyes: 'blue',
    outfit: 'hoodie',
    outfitColor: '#8109B7',
    extra: 'flower',
    mood: 'joy',
  },
  luna: {
    hair: 'silver',
    cut: 'long',
    eyes: 'violet',
    outfit: 'cape',
    outfitColor: '#510290',
    extra: 'witch',
    mood: 'laugh',
  },
} as const satisfies Record<string, CharacterLook>;

export function person(name: keyof typeof looks, change: Partial<CharacterLook> = {}): string {
  return character({ ...looks[name], ...change });
}
