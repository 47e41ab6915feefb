/*
 * Turns prompt text into a `Look` by matching it against tables of patterns and letting a seeded
 * generator fill what the words leave open. `lookFromWords` settles body, face and hair, then
 * passes the result to `dressedFor`, which lays clothes, extras and mood over it and also serves
 * looks that exist already. Table order is priority, because `first` takes the earliest entry that
 * matches. The patterns are lower case without an `i` flag, so capitals in a prompt don't match.
 * The same text and seed give the same look.
 */
import type * as Figure from '../../assets_src/figure/look';
import { type Look, lookWith } from '../../assets_src/figure/look';
import { namedColor } from './color';
import { Random } from './random';

/**
 * Maps values to the words that ask for them in a prompt. If only one is needed, the first match
 * wins.
 */
type Words<Name extends string> = Readonly<Partial<Record<Name, RegExp>>>;

/**
 * "side ponytail" also fits `ponytail`, and "double bun" also fits `topknot`, so the narrower
 * entries have to stay above the wider ones.
 */
const cuts: Words<Figure.Cut> = {
  twintails: /twin ?tail|pigtail/,
  sideTail: /side (pony)?tail/,
  ponytail: /ponytail/,
  braids: /braid/,
  buns: /double bun|\bbuns\b/,
  topknot: /\bbun\b|topknot/,
  bob: /\bbob\b/,
  wavy: /wavy/,
  curls: /curly|afro/,
  spiky: /spik[ey]/,
  tousled: /messy/,
  wolf: /wolf cut/,
  pixie: /pixie/,
};

const bangs: Words<Figure.Bangs> = {
  straight: /blunt bangs/,
  swept: /(side|swept) bangs/,
  parted: /parted bangs/,
  open: /forehead|slicked back/,
};

/**
 * `night` stands above `sky` because "dark blue" contains "blue". The word boundaries around "red"
 * keep "layered hair" from turning scarlet. The keys double as the pool for a random colour.
 */
const hairColors: Words<Figure.HairColor> = {
  lilac: /lavender|lilac/,
  violet: /purple|violet/,
  black: /black/,
  cocoa: /brown/,
  honey: /blond|gold|yellow/,
  rose: /pink/,
  silver: /silver|gr[ae]y/,
  night: /navy|dark blue/,
  sky: /blue/,
  scarlet: /\bred\b/,
  peach: /orange/,
  teal: /teal|mint|aqua/,
  moss: /green/,
  snow: /white/,
};

const eyeColors: Words<Figure.EyeColor> = {
  amber: /amber|orange/,
  aqua: /aqua|teal|light blue/,
  blue: /blue/,
  green: /green/,
  violet: /purple|violet/,
  rose: /pink/,
  brown: /brown/,
  red: /\bred\b/,
  gold: /gold|yellow/,
  grey: /gr[ae]y|silver|black/,
};

const eyeShapes: Words<Figure.EyeShape> = {
  upturned: /slanted eyes/,
  droopy: /droopy eyes/,
  sleepy: /half-closed eyes|sleepy/,
  wide: /large eyes/,
};

const ears: Words<Figure.Ears> = {
  elf: /\belf|pointy ears|fairy/,
  cat: /\bcat (ears|girl|boy)/,
  fox: /\b(fox|wolf) (ears|girl|boy)|kitsune/,
  rabbit: /(rabbit|bunny) (ears|girl|boy)/,
  bear: /\bbear ears/,
};

const skins: Words<Figure.Skin> = {
  deep: /(dark|brown) skin/,
  tan: /\btan(ned)?\b/,
  pale: /pale skin|vampire/,
};

const charms: Words<Figure.Charm> = {
  freckles: /freckles/,
  eyeMole: /\bmole\b/,
  fang: /\bfang|vampire|demon/,
  blush: /blush|rosy cheeks/,
  plaster: /bandage/,
  scar: /\bscar\b/,
};

const eyeMarks: Words<Figure.EyeMark> = {
  glasses: /glasses/,
  eyepatch: /eyepatch|pirate/,
  stars: /sparkling eyes/,
  hearts: /heart-shaped pupils/,
};

/**
 * Read with `all`, so several entries can apply at once: "angel" gives `halo` and `wings`. The
 * lookbehinds prevent double matches, so "witch hat" adds no straw hat and "flower crown" gives
 * just the wreath.
 */
const accessories: Words<Figure.Accessory> = {
  flower: /hair flower|flower in/,
  wreath: /flower crown/,
  ribbon: /ribbon|hair bow/,
  hairpins: /hairclip|hairpin/,
  beret: /beret/,
  strawHat: /(?<!witch |wizard )\bhat\b/,
  witch: /witch|wizard|sorcer/,
  crown: /(?<!flower )crown|prince|queen|\bking\b/,
  headphones: /headphones/,
  earrings: /earring/,
  scarf: /scarf/,
  halo: /angel|halo\b/,
  horns: /demon|devil|horns|dragon (girl|boy)/,
  wings: /angel|wings|fairy/,
};

const outfits: Words<Figure.Outfit> = {
  kimono: /kimono|yukata/,
  hoodie: /hoodie|sweater|cardigan|t-shirt/,
  coat: /coat\b/,
  cape: /\bcape\b|cloak|robe|armor|knight|witch|wizard/,
  dress: /dress|gown|princess|maid/,
  shirt: /jacket|blazer|\bsuit\b|shirt/,
  sailor: /sailor|uniform/,
};

/**
 * The lookbehind runs after "closed eyes" has matched and rejects it when "half-" stands in front;
 * those words mean sleepy eyes in `eyeShapes`. A plain "smile" is absent here and weights the pick
 * in `dressedFor` instead.
 */
const moods: Words<Figure.Mood> = {
  wink: /wink/,
  joy: /closed eyes(?<!half-closed eyes)|eyes closed|happy|big smile/,
  laugh: /laugh|open mouth|excited|singing/,
  surprise: /surprise/,
  calm: /\bsad\b|serious|calm|melanchol|thinking/,
};

const HAIR = 'hair|twin ?tails|ponytail|braids?|bob';
const CLOTHES = 'dress|coat|jacket|hoodie|kimono|uniform|shirt|robe|armor|cape|sweater|cardigan';
const IS_MALE = /\b\d?boys?\b|\bman\b|prince\b|\bhe\b|\bmale\b|wizard|brothers/;

/**
 * Repeated names weight a pick: "short" is two of the four entries in the male `other` list.
 */
const cutsByLength = {
  female: {
    long: ['long', 'wavy', 'layered'],
    short: ['bob', 'pixie', 'round', 'wolf'],
    other: ['twintails', 'braids', 'buns', 'sideTail', 'ponytail'],
  },
  male: {
    long: ['lowTail', 'layered'],
    short: ['short', 'spiky', 'tousled', 'round'],
    other: ['short', 'short', 'tousled', 'spiky'],
  },
} as const;
const clothColors = ['#5B74C9', '#FF8F9A', '#5ED3C4', '#F5B84E', '#8C5FD0', '#453C85', '#E85A6E'];

/** A person who fits a prompt. The seed decides everything that the prompt leaves open. */
export function lookFromWords(text: string, seed: string): Look {
  const random = new Random(`${seed} ${text}`);
  // "girl" or "woman" overrules the male words, so "boy and girl" counts as female here.
  const gender = IS_MALE.test(text) && !/girl|woman/.test(text) ? 'male' : 'female';
  const hairWords = wordsBefore(HAIR, text);
  const { long, short, other } = cutsByLength[gender];
  const usual = gender === 'male' ? other : [...long, ...short, ...other];
  const fitting = /long/.test(hairWords) ? long : /short/.test(hairWords) ? short : usual;
  // The fields are evaluated from top to bottom and draw from one generator, so moving, adding or
  // removing a pick changes the faces that existing seeds give.
  const open = lookWith({
    gender,
    cut: first(cuts, text) ?? random.pick<Figure.Cut>(fitting),
    bangs:
      first(bangs, text) ??
      random.pick(['soft', 'swept', 'parted', 'choppy', gender === 'male' ? 'swept' : 'straight']),
    hair: [first(hairColors, hairWords) ?? random.pick(namesOf(hairColors))],
    hairPoints: /ahoge/.test(text) ? ['cowlick'] : random.pick([[], [], [], ['cowlick']]),
    eyes: [first(eyeColors, wordsBefore('eyes', text)) ?? random.pick(namesOf(eyeColors))],
    eyeShape:
      first(eyeShapes, text) ?? random.pick(['round', 'round', 'droopy', 'upturned', 'wide']),
    ears: first(ears, text) ?? 'human',
    skin:
      first(skins, text) ?? random.pick(['light', 'light', 'light', 'pale', 'warm', 'warm', 'tan']),
    charms: all(charms, text),
    accessories:
      gender === 'male'
        ? []
        : random.pick([[], [], ['star'], ['flower'], ['hairpins'], ['earrings']]),
    outfit: random.pick(
      gender === 'male'
        ? ['shirt', 'hoodie', 'coat']
        : ['sailor', 'dress', 'dress', 'hoodie', 'coat'],
    ),
    outfitColor: random.pick(clothColors),
  });
  return dressedFor(open, text, seed);
}

/** The face for a user name. It is the same at every start. */
export function personCalled(name: string): Look {
  return lookFromWords(new Random(name).pick(['girl', 'girl, smile', 'boy']), name);
}

/** A prompt decides a character's clothes and mood, but not who they are. */
export function dressedFor(look: Look, text: string, seed: string): Look {
  const outfit = first(outfits, text);
  const color = wordsBefore(CLOTHES, text).split(' ').map(namedColor).find(Boolean);
  // The prefix gives the mood a sequence of its own, apart from the draws in `lookFromWords` for
  // the same seed and text.
  const random = new Random(`mood ${seed} ${text}`);
  return {
    ...look,
    outfit: outfit ?? look.outfit,
    outfitColor: color ?? look.outfitColor,
    accessories: [...look.accessories, ...all(accessories, text)],
    eyeMarks: [...look.eyeMarks, ...all(eyeMarks, text)],
    mood:
      first(moods, text) ??
      random.pick(
        /smile/.test(text)
          ? ['laugh', 'laugh', 'wink', 'joy']
          : ['smile', 'smile', 'smile', 'laugh', 'calm'],
      ),
  };
}

/** "long pink" for hair in "girl, long pink hair, sea". */
function wordsBefore(things: string, text: string): string {
  // A comma ends the run of words, and `\b` keeps "long hairpin" from counting as hair. Of "very
  // long dark blue hair", the three words nearest to "hair" remain.
  const found = text.matchAll(new RegExp(`((?:[a-z]+ ){1,3})(?:${things})\\b`, 'g'));
  // Each match keeps its trailing space, so no separator is needed: "pink hair, black ponytail"
  // gives "pink black ", from which `hairColors` takes black because it is listed above rose.
  return [...found].map(([, words]) => words).join('');
}

function namesOf<Name extends string>(words: Words<Name>): Name[] {
  // `Object.keys` returns these keys in the order they are written, which is what makes the order
  // of a table count.
  return Object.keys(words) as Name[];
}

function all<Name extends string>(words: Words<Name>, text: string): Name[] {
  // The patterns must stay without a `g` flag, or `test` would remember its position between
  // calls.
  return namesOf(words).filter((name) => words[name]?.test(text));
}

function first<Name extends string>(words: Words<Name>, text: string): Name | undefined {
  return all(words, text)[0];
}
