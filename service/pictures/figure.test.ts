/*
 * Checks that looks, design options and prompt words agree with what the figure draws. The option
 * tests rasterize small figures and compare raw pixels: options must differ from each other and
 * leave the picture untouched outside their band of heights. The other tests compare SVG markup or
 * single traits, without rasterizing.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { figure } from '../../assets_src/figure/figure';
import { type Look, lookWith } from '../../assets_src/figure/look';
import { at, svgDocument } from '../../assets_src/kit/svg';
import { characters } from '../seed/characters';
import { type Category, categoryNames, optionsIn } from '../seed/design_options';
import { designOf, lookOf } from '../world/design';
import { dressedFor, lookFromWords } from './look_words';

const SCALE = 0.25;
/**
 * Heights in `reach` count from the face. At this scale -240 lands on row 0 and 680 on row 230, so
 * a category without an entry may change the whole picture.
 */
const [WIDTH, HEIGHT, FACE_Y] = [120, 230, 60];

/**
 * Raw output has four bytes a pixel, on which the row offsets below rely.
 */
function pixelsOf(look: Look): Promise<Buffer> {
  const placed = at({ x: WIDTH / 2, y: FACE_Y, scale: SCALE }, figure(look));
  return sharp(Buffer.from(svgDocument(WIDTH, HEIGHT, placed)))
    .raw()
    .toBuffer();
}

/** The part of the figure that a category's options may change, by height. */
const reach: Partial<Record<Category, readonly [top: number, bottom: number]>> = {
  BANG: [-130, 64],
  HAIR_STYLE: [-184, 270],
  HAIR_ONE_POINT: [-184, 160],
  HAIR_COLOR: [-130, 270],
  EYE_COLOR: [-12, 48],
  EYE_TYPE: [-20, 48],
  EYE_ACCESSORY: [-48, 52],
  EAR: [-220, 48],
  BREASTS: [130, 260],
  BODY_TYPE: [70, 640],
  CHARM_POINT: [36, 72],
};

test.each(categoryNames)('each option of %s shows, and only where it belongs', async (category) => {
  const options = optionsIn(category);
  // A second colour shows only next to the first one, and every tab has the same colours.
  const looks = options
    .filter(({ tab, name }) => !/TWO_TONE|MULTI|ODD/.test(tab) || name === 'rose')
    .map(({ tab, traits }) => ({
      ...lookWith({}),
      ...traits,
      ...(traits.dye && { hair: ['violet', 'rose'] as const }),
      ...(tab === 'ODD_EYE' && { eyes: ['amber', 'rose'] as const }),
    }));
  const [plain, pictures] = [await pixelsOf(lookWith({})), await Promise.all(looks.map(pixelsOf))];
  // These options add something to a bare figure, so each must also differ from the plain look. In
  // other categories one option may equal the default.
  const isOptional = /POINT|ACCESSORY/.test(category);
  const all = isOptional ? [plain, ...pictures] : pictures;
  expect(new Set(all.map((pixels) => pixels.toString('base64'))).size).toBe(all.length);

  // Turns heights into byte offsets: for EYE_COLOR, -12 and 48 become rows 57 and 72, then bytes
  // 27360 and 34560.
  const [top, bottom] = (reach[category] ?? [-240, 680]).map(
    (y) => (FACE_Y + Math.round(y * SCALE)) * WIDTH * 4,
  );
  const outside = (pixels: Buffer) =>
    Buffer.concat([pixels.subarray(0, top), pixels.subarray(bottom)]);
  expect(
    looks.filter((_, index) => !outside(pictures[index] ?? plain).equals(outside(plain))),
  ).toEqual([]);
});

// Compares the drawn markup instead of the looks, so only differences that show count. Options
// without a gender suit everyone.
test('the options of a seeded character give its look back, and suit its gender', () => {
  for (const { look } of characters) {
    const [wanted, design] = [lookWith(look), designOf(look)];
    expect(figure(lookOf(design))).toBe(figure(wanted));
    expect(design.filter(({ gender }) => gender && gender !== wanted.gender)).toEqual([]);
  }
});

// Rows list just the traits their words settle; `toMatchObject` ignores the others.
test.each<[string, Partial<Look>]>([
  [
    'female, elf ears, blue eyes, pink hair',
    { gender: 'female', ears: 'elf', eyes: ['blue'], hair: ['rose'] },
  ],
  [
    '1boy, red coat, black spiky hair',
    { gender: 'male', outfit: 'coat', hair: ['black'], cut: 'spiky' },
  ],
  ['girl with a cat, silver twintails', { ears: 'human', hair: ['silver'], cut: 'twintails' }],
])('"%s" draws whom it describes', (words, traits) => {
  expect(lookFromWords(words, '')).toMatchObject(traits);
});

// The prompt contradicts the character's gender and hair on purpose: those must stay, while outfit
// and mood follow the words.
test('a prompt dresses a character and leaves it the same person', () => {
  const own = { hair: ['teal'], cut: 'bob', eyes: ['red'], gender: 'female' } as const;
  const dressed = dressedFor(lookWith(own), 'boy, long blue hair, kimono, wink', '');
  expect(dressed).toMatchObject({ ...own, outfit: 'kimono', mood: 'wink' });
});
