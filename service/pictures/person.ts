/*
 * Draws described people as SVG fragments, combining heads generated by DiceBear with hand-written
 * paths for shoulders, collars, ears and wings. `traitsOf` turns a `Person` into colours and flags
 * plus a seeded generator that the head drawing goes on using, so the order of the draws decides
 * the result. `bust` offers two styles, while `standing` uses the inked one. The fragments are
 * stacked as text, with later ones on top.
 */
import { lorelei, toonHead } from '@dicebear/collection';
import { createAvatar } from '@dicebear/core';
import { type HairColor, type Look, lookWith } from '../../assets_src/figure/look';
import { hairTones } from '../../assets_src/figure/palette';
import { mix, namedColor } from './color';
import { Random } from './random';
import { standingBody } from './standing_body';
import { INK, type Traits } from './traits';

/** Somebody in a picture: the words that describe them, and a seed for all the words leave open. */
export interface Person {
  readonly look: string;
  readonly seed: string;
}

/**
 * The whole look as JSON is the seed, so two looks with the same words but, say, different eyes
 * still get different seeds.
 */
export function personWith(look: Look): Person {
  const words = `${look.gender === 'male' ? 'boy' : 'girl'}, ${look.cut} ${look.hair[0]} hair`;
  return { look: words, seed: JSON.stringify(look) };
}

export function lookFromWords(words: string, seed: string): Look {
  const hair = new Random(`${seed} ${words}`).pick(Object.keys(hairTones) as HairColor[]);
  return lookWith({ hair: [hair] });
}

export type Hand = 'ink' | 'flat';

const hair = {
  long: ['variant13', 'variant15', 'variant16', 'variant21', 'variant23', 'variant35'],
  short: [
    'variant10',
    'variant17',
    'variant18',
    'variant19',
    'variant20',
    'variant24',
    'variant46',
  ],
  twintails: ['variant29', 'variant48', 'variant26'],
  ponytail: ['variant31', 'variant33', 'variant42'],
  braid: ['variant30'],
  boy: [
    'variant02',
    'variant04',
    'variant06',
    'variant07',
    'variant11',
    'variant12',
    'variant20',
    'variant43',
  ],
} as const;
const girlEyes = [
  'variant02',
  'variant06',
  'variant11',
  'variant12',
  'variant21',
  'variant23',
  'variant24',
];
const boyEyes = ['variant04', 'variant10', 'variant14', 'variant20'];
const mouths = ['happy01', 'happy02', 'happy04', 'happy13', 'happy14'];
const smiles = ['happy05', 'happy06', 'happy01'];
const hairColors = ['#5a3a32', '#2f2b3a', '#e3b873', '#f095b8', '#7fb0ea', '#b692e0', '#d9694f'];
const clothColors = ['#f4f0f5', '#4b66a8', '#e67f8f', '#6fb3a0', '#f0c56a', '#8c6fc0', '#3c3f5c'];

/** The width and height in which a bust is drawn; its head is in the middle of the upper half. */
export const BUST = { width: 1380, height: 1290 };

/** A bust with its shoulders, as the content of a group of the size `BUST`. */
export function bust(person: Person, hand: Hand): string {
  const { traits, random } = traitsOf(person);
  // Ears and wings go under the shoulders, and the collar goes on last, over shoulders and head.
  // The flat style gets its clothes from the avatar, so it needs neither shoulders nor collar.
  return hand === 'ink'
    ? `${behind(traits)}${shoulders(traits.cloth)}${inkHead(traits, random)}${collar(traits)}`
    : flatBust(traits, random);
}

/** The whole person, 600 wide and 900 high. */
export function standing(person: Person): string {
  const { traits, random } = traitsOf(person);
  const head = `${behind(traits)}${inkHead(traits, random)}`;
  // At .36 the 1380 wide bust shrinks to about 497, which with the offset of 62 ends near 559,
  // inside the width of 600.
  return `${standingBody(traits)}<g transform="translate(62 66) scale(.36)">${head}</g>`;
}

function traitsOf(person: Person): { traits: Traits; random: Random } {
  const text = person.look.toLowerCase();
  const random = new Random(`${person.seed} ${text}`);
  const traits = {
    text,
    isBoy: /\bboy|\bman\b|prince\b|he\b|male\b/.test(text) && !/girl|woman/.test(text),
    hair: colorOf(text, 'hair') ?? random.pick(hairColors),
    eyes: mix(colorOf(text, 'eyes') ?? '#5b4a6b', '#1c1426', 0.3),
    cloth:
      colorOf(text, 'dress|coat|jacket|hoodie|kimono|uniform|shirt|robe|armor') ??
      (/uniform/.test(text) ? '#f6f3f4' : random.pick(clothColors)),
    skin: /dark skin|tan\b|brown skin/.test(text) ? '#c98f68' : '#fce5d6',
  };
  return { traits, random };
}

function inkHead(traits: Traits, random: Random): string {
  const { text, isBoy, skin } = traits;
  // A list with one entry fixes the choice, while longer lists such as `eyebrows` leave it to the
  // avatar's seed. Probabilities of 0 and 100 switch a feature off or on for certain. `as never`
  // gets plain strings past the library's literal types.
  const head = createAvatar(lorelei, {
    seed: String(random.next()),
    hair: [random.pick<string>(hairStyle(text, isBoy))] as never,
    hairColor: [bare(traits.hair)],
    eyes: [random.pick(isBoy ? boyEyes : girlEyes)] as never,
    eyesColor: [bare(traits.eyes)],
    eyebrows: ['variant01', 'variant02', 'variant05', 'variant07', 'variant09'],
    nose: ['variant02', 'variant03', 'variant06'],
    eyebrowsColor: [bare(mix(traits.hair, '#2a1a2a', 0.55))],
    mouth: [random.pick(/smile|laugh|happy/.test(text) ? smiles : mouths)] as never,
    mouthColor: ['8f3f4f'],
    noseColor: [bare(mix(skin, '#7a3a3a', 0.5))],
    skinColor: [bare(skin)],
    beardProbability: 0,
    earringsProbability: 0,
    frecklesProbability: 0,
    glassesProbability: /glasses/.test(text) ? 100 : 0,
    glassesColor: [bare(INK)],
    hairAccessoriesProbability: /flower crown|flower in/.test(text) ? 100 : 0,
    hairAccessoriesColor: ['ffffff'],
  }).toString();
  const blush = `<g fill="#f58a97" opacity=".28"><ellipse cx="620" cy="592" rx="52" ry="28"/><ellipse cx="846" cy="580" rx="34" ry="26"/></g>`;
  // Black in the avatar becomes `INK` in both notations. The closing quote in the short one keeps
  // it from cutting into a longer code that starts with `#000`. The blush stays outside the
  // shifted group, since its coordinates are those of the bust.
  return `<g transform="translate(200 0)">${inner(head).replaceAll('#000000', INK).replaceAll('#000"', `${INK}"`)}</g>${blush}`;
}

function flatBust(traits: Traits, random: Random): string {
  const { text, isBoy } = traits;
  const head = createAvatar(toonHead, {
    seed: String(random.next()),
    beardProbability: 0,
    hair: [random.pick(isBoy ? ['spiky', 'undercut', 'sideComed'] : ['sideComed', 'bun'])] as never,
    hairColor: [bare(traits.hair)],
    rearHair: [
      /short/.test(text) ? 'neckHigh' : random.pick(['longStraight', 'longWavy', 'shoulderHigh']),
    ] as never,
    rearHairProbability: isBoy ? 0 : 100,
    eyes: [random.pick(['happy', 'wide', 'humble'])] as never,
    eyebrows: [random.pick(['raised', 'happy', 'neutral'])] as never,
    mouth: [random.pick(['laugh', 'smile'])] as never,
    clothes: [
      random.pick(/dress/.test(text) ? ['dress'] : ['turtleNeck', 'openJacket', 'shirt', 'tShirt']),
    ] as never,
    clothesColor: [bare(traits.cloth)],
    skinColor: [bare(traits.skin)],
  }).toString();
  // `behind` is laid out for the inked head, so it gets a shift of its own here to meet a head
  // scaled by 1.95.
  return `<g transform="translate(-25 190)">${behind(traits)}</g><g transform="translate(-60 70) scale(1.95)">${inner(head)}</g>`;
}

/**
 * The named styles are tested before the gender, so a boy with a ponytail gets one. At most one
 * word may stand between the length and "hair": "long black hair" counts, "long dark blue hair"
 * does not. From `personWith`, "girl, bob rose hair" ends in the short list.
 */
function hairStyle(text: string, isBoy: boolean): readonly string[] {
  if (/twintail|twin tail|pigtail/.test(text)) return hair.twintails;
  if (/ponytail/.test(text)) return hair.ponytail;
  if (/braid/.test(text)) return hair.braid;
  if (isBoy) return /long \w*\s?hair/.test(text) ? hair.short : hair.boy;
  if (/short \w*\s?hair|bob/.test(text)) return hair.short;
  return hair.long;
}

function shoulders(cloth: string): string {
  return `<path d="M478 850C400 905 285 925 225 1030C175 1130 160 1300 160 1560H1190C1190 1300 1170 1120 1112 1025C1050 930 950 900 868 850Z" fill="${cloth}" stroke="${INK}" stroke-width="12"/>
    <path d="M372 1560C380 1400 365 1300 335 1215M985 1560C978 1400 992 1300 1020 1215" fill="none" stroke="${INK}" stroke-width="9" stroke-linecap="round" opacity=".7"/>`;
}

function collar({ text, cloth }: Traits): string {
  const line = `stroke="${INK}" stroke-width="10" stroke-linejoin="round"`;
  if (/uniform|sailor/.test(text)) {
    return `<path d="M440 880L660 1200L900 880L1010 930L700 1330L640 1330L330 930Z" fill="#2f4374" ${line}/><path d="M600 1230h130l60 190-125-90-125 90Z" fill="#d9444f" ${line}/>`;
  }
  if (/kimono|yukata/.test(text)) {
    return `<path d="M430 870L790 1330L730 1420L330 930ZM920 870L560 1330L610 1420L1020 930Z" fill="${mix(cloth, '#ffffff', 0.65)}" ${line}/><rect x="330" y="1240" width="690" height="330" fill="${mix(cloth, '#3a1f4a', 0.45)}" ${line}/>`;
  }
  if (/hoodie/.test(text)) {
    return `<path d="M400 880Q660 1120 950 880Q1000 960 960 1010Q670 1230 380 1010Q350 940 400 880Z" fill="${mix(cloth, '#ffffff', 0.18)}" ${line}/><path d="M580 1110v190M760 1110v190" stroke="#fff" stroke-width="14" stroke-linecap="round"/>`;
  }
  return '';
}

/** Ears, wings and the like, which the hair and the shoulders partly cover. */
function behind({ text, hair: color, skin }: Traits): string {
  const line = `stroke="${INK}" stroke-width="12" stroke-linejoin="round"`;
  // The parts add up instead of excluding each other: "angel" brings wings and then a halo over
  // them.
  const parts: string[] = [];
  if (/angel|wings/.test(text)) {
    const wing = `<path d="M560 1180C300 1150 60 980-40 640C60 700 120 700 170 690C90 620 70 540 80 470C200 600 330 640 420 760C500 870 560 1000 560 1180Z" fill="#fffdf8" ${line}/>`;
    // The matrix maps x to 1360 - x, so the wing's root at 560 reappears at 800, mirrored about
    // 680.
    parts.push(wing, `<g transform="matrix(-1 0 0 1 1360 0)">${wing}</g>`);
  }
  if (/angel/.test(text)) {
    parts.push(
      '<ellipse cx="690" cy="105" rx="190" ry="42" fill="none" stroke="#ffe27a" stroke-width="24"/>',
    );
  }
  if (/\bcat\b|fox|kitsune|\bears\b/.test(text)) {
    // SVG's y axis points down, so subtracting 40 makes fox ears taller: the left tip moves from
    // 90 to 50.
    const tall = /fox|kitsune/.test(text) ? 40 : 0;
    parts.push(
      `<path d="M430 330L440 ${90 - tall}L650 210ZM760 200L950 ${80 - tall}L960 320Z" fill="${color}" ${line}/><path d="M470 270L475 ${150 - tall}L580 215ZM830 215L920 ${145 - tall}L925 270Z" fill="${mix(skin, '#f58a97', 0.4)}"/>`,
    );
  }
  if (/demon|devil/.test(text)) {
    parts.push(
      `<path d="M480 260C430 190 440 110 470 70C490 140 560 170 610 200ZM880 250C940 190 940 110 910 70C890 140 830 170 780 200Z" fill="#7a2f4a" ${line}/>`,
    );
  }
  return parts.join('');
}

function colorOf(text: string, things: string): string | undefined {
  const found = new RegExp(`([a-z]+)(?: [a-z]+)? (?:${things})`).exec(text);
  const close = new RegExp(`([a-z]+) (?:${things})`).exec(text);
  // The word right before the thing is tried first, then the match that allows one word between:
  // "pink wavy hair" tries "wavy", then "pink". In "a red dress" the near word "red" is tried
  // ahead of "a".
  return namedColor(close?.[1] ?? '') ?? namedColor(found?.[1] ?? '');
}

/**
 * DiceBear takes colours without the "#", whereas the hand-written paths need it.
 */
function bare(color: string): string {
  return color.replace('#', '');
}

/** An avatar's drawing without the frame around it. */
function inner(svg: string): string {
  // Without the outer tag, the content takes on the coordinates of the group around it. The mask's
  // definition and the references to it have to go together, so that nothing points to a missing
  // mask.
  return svg
    .replace(/^<svg[^>]*>/, '')
    .replace(/<\/svg>$/, '')
    .replace(/<metadata[\s\S]*?<\/metadata>/, '')
    .replace(/<mask id="viewboxMask">[\s\S]*?<\/mask>/, '')
    .replaceAll(' mask="url(#viewboxMask)"', '');
}
