import type { eyeTones, hairTones, skinTones } from './palette';

export type Gender = 'female' | 'male';
export type Age = 'youthful' | 'adult' | 'mature';
export type Bust = 'small' | 'medium' | 'large';
export type Build = 'slim' | 'average' | 'athletic' | 'plump';
export type Skin = keyof typeof skinTones;

export type LongCut = 'long' | 'wavy' | 'twintails' | 'braids' | 'ponytail' | 'layered' | 'lowTail';
export type MediumCut = 'bob' | 'buns' | 'sideTail' | 'wolf' | 'curls' | 'topknot';
export type ShortCut = 'short' | 'spiky' | 'pixie' | 'tousled' | 'round';
export type Cut = LongCut | MediumCut | ShortCut;
export type Bangs = 'straight' | 'swept' | 'soft' | 'parted' | 'choppy' | 'open';
export type HairPoint = 'cowlick' | 'antennae' | 'sidelocks' | 'sideBraid' | 'flicks' | 'gloss';
export type HairColor = keyof typeof hairTones;
/** Where the further hair colours go. */
export type Dye = 'tips' | 'inner' | 'streaks' | 'blend';

export type EyeColor = keyof typeof eyeTones;
export type EyeShape = 'round' | 'upturned' | 'droopy' | 'narrow' | 'sleepy' | 'wide';
export type EyeMark = 'glasses' | 'squareGlasses' | 'eyepatch' | 'stars' | 'hearts' | 'eyeshadow';
export type Ears = 'human' | 'elf' | 'cat' | 'fox' | 'rabbit' | 'bear';
export type Charm =
  'freckles' | 'eyeMole' | 'lipMole' | 'fang' | 'blush' | 'plaster' | 'scar' | 'whiskers';
export type Mood = 'smile' | 'laugh' | 'joy' | 'wink' | 'surprise' | 'calm';

export type Accessory =
  | 'star'
  | 'flower'
  | 'ribbon'
  | 'hairpins'
  | 'wreath'
  | 'beret'
  | 'strawHat'
  | 'witch'
  | 'crown'
  | 'headphones'
  | 'earrings'
  | 'scarf'
  | 'halo'
  | 'horns'
  | 'wings';
export type Outfit = 'sailor' | 'shirt' | 'dress' | 'hoodie' | 'kimono' | 'coat' | 'cape';

/** Everything that the figure is drawn from. Each value changes what it names and nothing else. */
export interface Look {
  readonly gender: Gender;
  readonly age: Age;
  readonly bust: Bust;
  readonly build: Build;
  readonly skin: Skin;
  readonly cut: Cut;
  readonly bangs: Bangs;
  readonly hairPoints: readonly HairPoint[];
  /** The main colour, and up to two more. */
  readonly hair: readonly HairColor[];
  readonly dye?: Dye;
  /** One colour, or one for each eye. */
  readonly eyes: readonly EyeColor[];
  readonly eyeShape: EyeShape;
  readonly eyeMarks: readonly EyeMark[];
  readonly ears: Ears;
  readonly charms: readonly Charm[];
  readonly accessories: readonly Accessory[];
  readonly outfit: Outfit;
  /** Every outfit has a colour of its own for when this is absent. */
  readonly outfitColor?: string;
  readonly mood: Mood;
}

const girl: Look = {
  gender: 'female',
  age: 'adult',
  bust: 'medium',
  build: 'average',
  skin: 'light',
  cut: 'long',
  bangs: 'straight',
  hairPoints: [],
  hair: ['violet'],
  eyes: ['amber'],
  eyeShape: 'round',
  eyeMarks: [],
  ears: 'human',
  charms: [],
  accessories: [],
  outfit: 'sailor',
  mood: 'smile',
};

const boy: Look = { ...girl, gender: 'male', cut: 'short', bangs: 'swept', outfit: 'shirt' };

/** The plain figure of a gender, with these traits. */
export function lookWith(traits: Partial<Look>): Look {
  return { ...(traits.gender === 'male' ? boy : girl), ...traits };
}
