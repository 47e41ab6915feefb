/*
 * Turns the label tables into one flat, numbered list of options, and into a JSON text of their
 * labels. Each table is first expanded into offers, which join a name and its label with the part
 * of the figure that it changes. Flattening the offers fixes their sequence, and ids and positions
 * are counted from that. The list is computed once, on import, while the JSON text is built anew
 * on each call.
 */
import type { Dye, Gender, Look } from '../../assets_src/figure/look';
import type { Label, Labels } from './design_labels';
import * as labels from './design_labels';

/** The categories in the order of their tabs, with the minimum and maximum number of options. */
export const categories = {
  APPEARANCE: [1, 1],
  BANG: [1, 1],
  HAIR_STYLE: [1, 1],
  HAIR_ONE_POINT: [0, 2],
  HAIR_COLOR: [1, 3],
  EYE_COLOR: [1, 2],
  EYE_TYPE: [1, 1],
  EYE_ACCESSORY: [0, 2],
  EAR: [1, 1],
  // Not part of a male design.
  BREASTS: [0, 1],
  BODY_TYPE: [1, 1],
  SKIN: [1, 1],
  CHARM_POINT: [0, 4],
  ACCESSORY: [0, 4],
} as const;

export type Category = keyof typeof categories;
export const categoryNames = Object.keys(categories) as readonly Category[];

export interface DesignOption {
  /**
   * Counted from 1 across all categories, up to 189 with the present tables. It isn't stored
   * anywhere, so it changes when a row is inserted before it.
   */
  readonly id: number;
  readonly category: Category;
  readonly tab: string;
  /** The kind of two-tone hair. */
  readonly kind: string;
  /** Its position in the category, across all tabs. */
  readonly order: number;
  readonly name: string;
  readonly label: Label;
  readonly gender?: Gender;
  /** What it changes about the figure. */
  readonly traits: Partial<Look>;
}

/**
 * An option before its place in the whole list is known, which `id` and `order` depend on.
 */
type Offer = Omit<DesignOption, 'id' | 'order'>;

function offer<Name extends string>(
  [category, tab = '', kind = '']: readonly [Category, tab?: string, kind?: string],
  named: Labels<Name>,
  traitsOf: (name: Name) => Partial<Look>,
): Offer[] {
  // Relies on `Object.keys` returning names in written order. A name that looked like a whole
  // number would jump to the front.
  return (Object.keys(named) as Name[]).map((name) => {
    const [label, traits] = [named[name], traitsOf(name)];
    // The gender from the traits goes first, which gives the ages theirs. If the label has none
    // either, it stays undefined and the option is for both.
    return { category, tab, kind, name, label, traits, gender: traits.gender ?? label[3] };
  });
}

/**
 * The key `dye` exists even for single colours, as undefined, so spreading those traits over
 * others clears an earlier dye.
 */
const hairColors = (tab: string, kind: string, dye?: Dye) =>
  offer(['HAIR_COLOR', tab, kind], labels.hairColors, (color) => ({ hair: [color], dye }));

/**
 * Offers of one category must stay adjacent, because `order` is the distance to the category's
 * first offer.
 */
const offers: readonly Offer[] = [
  offer(['APPEARANCE', 'FEMALE'], labels.ages, (age) => ({ gender: 'female', age })),
  offer(['APPEARANCE', 'MALE'], labels.ages, (age) => ({ gender: 'male', age })),
  offer(['BANG'], labels.bangs, (bangs) => ({ bangs })),
  offer(['HAIR_STYLE', 'LONG_HAIR'], labels.longCuts, (cut) => ({ cut })),
  offer(['HAIR_STYLE', 'MEDIUM_HAIR'], labels.mediumCuts, (cut) => ({ cut })),
  offer(['HAIR_STYLE', 'SHORT_HAIR'], labels.shortCuts, (cut) => ({ cut })),
  offer(['HAIR_ONE_POINT'], labels.hairPoints, (point) => ({ hairPoints: [point] })),
  hairColors('SINGLE_COLOR', ''),
  hairColors('TWO_TONE_COLOR', 'TIPS_ONLY', 'tips'),
  hairColors('TWO_TONE_COLOR', 'INNER_COLOR', 'inner'),
  hairColors('TWO_TONE_COLOR', 'STREAKED_HAIR', 'streaks'),
  hairColors('MULTI_COLOR', '', 'blend'),
  offer(['EYE_COLOR', 'SINGLE_COLOR'], labels.eyeColors, (color) => ({ eyes: [color] })),
  offer(['EYE_COLOR', 'ODD_EYE'], labels.eyeColors, (color) => ({ eyes: [color] })),
  offer(['EYE_TYPE'], labels.eyeShapes, (eyeShape) => ({ eyeShape })),
  offer(['EYE_ACCESSORY'], labels.eyeMarks, (mark) => ({ eyeMarks: [mark] })),
  offer(['EAR'], labels.ears, (ears) => ({ ears })),
  offer(['BREASTS'], labels.busts, (bust) => ({ bust })),
  offer(['BODY_TYPE'], labels.builds, (build) => ({ build })),
  offer(['SKIN'], labels.skins, (skin) => ({ skin })),
  offer(['CHARM_POINT'], labels.charms, (charm) => ({ charms: [charm] })),
  offer(['ACCESSORY'], labels.accessories, (accessory) => ({ accessories: [accessory] })),
  offer(['ACCESSORY'], labels.outfits, (outfit) => ({ outfit })),
].flat();

/**
 * For example, `pixie` is at index 27 and the first hair style at 12, so it gets id 28 and order
 * 15.
 */
export const designOptions: readonly DesignOption[] = offers.map((option, index) => ({
  ...option,
  id: index + 1,
  order: index - offers.findIndex(({ category }) => category === option.category),
}));

export function optionsIn(category: Category): readonly DesignOption[] {
  return designOptions.filter((option) => option.category === category);
}

/** The value of "character_prompt": the labels by category and option name. */
export function optionLabels(language: 'en' | 'ja' | 'ru'): string {
  const labelsIn = (category: Category) =>
    optionsIn(category).map(({ name, label: [en, ja, ru] }) => [name, { en, ja, ru }[language]]);
  // Names that recur in a category collapse into one key, with the last label winning. Repeats
  // come from the same table, so no label is lost: 75 hair colours become 15 keys.
  return JSON.stringify(
    Object.fromEntries(categoryNames.map((name) => [name, Object.fromEntries(labelsIn(name))])),
  );
}
