/*
 * Checks the rules for choosing options against a small catalogue that goes through the real
 * reader, so raw JSON is part of what is tested. The catalogue and the default selection are built
 * once and shared by the tests, which works because each change returns a new selection. Tests tap
 * options by id and compare the ids that end up selected in each category.
 */
import { expect, test } from 'vitest';
import { readCatalogue } from '../data/catalogue';
import { readSavedOptions } from '../data/option_readers';
import {
  type CharacterPromptSelection,
  type ChosenOptions,
  restoreChoices,
  selectSubCategory,
  toggleOption,
} from './character_prompt_selection';
import {
  calculateAgeValue,
  changeGender,
  defaultSelection,
  savedSelection,
} from './default_choices';
import { unmetColorCount, withoutOtherGender } from './selection_checks';

/**
 * The last digit of an id is also its order, so the orders of the ages run on across both genders:
 * 10 to 12 have 0 to 2, and 13 to 15 have 3 to 5.
 */
const json = (id: number, tab = '', gender: string | null = '', kind = '') => ({
  prompt_id: id,
  order: id % 10,
  sub_category: tab,
  sub_sub_category: kind,
  gender,
});

const catalogue = readCatalogue({
  APPEARANCE: [10, 11, 12, 13, 14, 15].map((id) => {
    const gender = id < 13 ? 'FEMALE' : 'MALE';
    return json(id, gender, gender);
  }),
  HAIR_STYLE: [
    json(20, 'LONG_HAIR', 'FEMALE'),
    json(21, 'SHORT_HAIR'),
    json(22, 'SHORT_HAIR', 'MALE'),
  ],
  HAIR_COLOR: [
    json(30, 'SINGLE_COLOR'),
    ...[31, 32, 33].map((id) => json(id, 'TWO_TONE_COLOR', '', 'TIPS_ONLY')),
    json(34, 'TWO_TONE_COLOR', '', 'INNER_COLOR'),
  ],
  EAR: [json(40, '', 'FEMALE')],
  BODY_TYPE: [json(50, '', 'FEMALE'), json(51, '', 'FEMALE'), json(52, '', 'MALE')],
  ACCESSORY: [json(60, '', 'MALE'), json(61, '', 'FEMALE'), json(62), json(63, '', null), json(64)],
  SKIN: [],
  TAIL: [json(70)],
});
const options = [...catalogue.values()].flatMap((tabs) => [...tabs.values()].flat());
const start = defaultSelection(catalogue);

/**
 * Taps the options one after another. A tap that `toggleOption` refuses leaves the selection as it
 * was; an id that isn't in the catalogue ends the taps.
 */
function tap(ids: readonly number[], selection = start): CharacterPromptSelection {
  const [id, ...later] = ids;
  const option = options.find(({ promptId }) => promptId === id);
  return option ? tap(later, toggleOption(selection, option) ?? selection) : selection;
}

const idsOf = (choices: ChosenOptions) =>
  Object.fromEntries([...choices].map(([name, list]) => [name, list.map((o) => o.promptId)]));

// Appearance and body type start with their second option, 11 and 51, the other required
// categories with their first. The exact comparison also shows that the empty SKIN and the unknown
// TAIL are left out.
test('a new design has a default in each required category of the catalogue', () => {
  expect(idsOf(start.selections)).toEqual({
    appearance: [11],
    hairStyle: [20],
    hairColor: [30],
    ear: [40],
    bodyType: [51],
    accessory: [],
  });
});

// The last column is the number of colours still required by the visible scheme, or undefined if
// the choice is complete. Two-tone hair takes two: after 31, 32 and 33 the oldest is dropped,
// while 34 is of another kind and so removes both earlier ones.
test.each([
  ['the only choice of a required category stays', [30], { hairColor: [30] }, undefined],
  ['a colour of another tab replaces it', [31], { hairColor: [31] }, 2],
  ['the oldest colour makes room', [31, 32, 33], { hairColor: [32, 33] }, undefined],
  ['another kind starts over', [31, 32, 34], { hairColor: [34] }, 2],
  ['one of two colours can go', [31, 32, 31], { hairColor: [32] }, 2],
  ['an optional category can be emptied', [62, 62], { accessory: [] }, undefined],
  ['a fifth of four', [60, 61, 62, 63, 64], { accessory: [61, 62, 63, 64] }, undefined],
])('%s', (_, taps, chosen, colorsWanted) => {
  const selection = tap(taps);
  expect(idsOf(selection.selections)).toMatchObject(chosen);
  expect(unmetColorCount(selection, 'hairColor')).toBe(colorsWanted);
});

test('switching to another tab and back keeps the selection', () => {
  const selection = tap([62], selectSubCategory(start, 'hairStyle', 'shortHair'));
  expect(idsOf(selection.selections).hairStyle).toEqual([20]);
});

// Age 12 is third among the female ages, so the third male one, 15, is selected. The male hair
// style 22 wins over 21, which isn't specific to a gender. No ear is for males, so 40 stays. Body
// type has one male option, so the last one stands in for the missing second.
test('changing the gender keeps the age and selects the defaults of that gender, or the nearest ones', () => {
  const male = changeGender(tap([12, 31, 32]), catalogue, 'male');
  expect(idsOf(male.selections)).toMatchObject({
    appearance: [15],
    hairStyle: [22],
    hairColor: [31, 32],
    ear: [40],
    bodyType: [52],
  });
  expect(male.selectedSubCategories.get('hairStyle')).toBe('shortHair');
  expect(calculateAgeValue(male, catalogue)).toBe(2);
});

test('only options of the other gender are left out of what is saved', () => {
  expect(idsOf(withoutOtherGender(tap([60, 61, 62, 63]))).accessory).toEqual([61, 62, 63]);
});

test('a redesign starts from the saved options, and an undo keeps the order of colours', () => {
  const saved = (category: string, order: number, ...option: Parameters<typeof json>) => ({
    ...json(...option),
    category,
    avatarprompt_order: order,
  });
  // The colours are saved out of order on purpose: 32 has the lower position and must become the
  // main colour. The male appearance must also turn the missing hair style into the male default,
  // 22.
  const original = savedSelection(
    catalogue,
    readSavedOptions([
      saved('HAIR_COLOR', 2, 31, 'TWO_TONE_COLOR', '', 'TIPS_ONLY'),
      saved('HAIR_COLOR', 1, 32, 'TWO_TONE_COLOR', '', 'TIPS_ONLY'),
      saved('APPEARANCE', 0, 13, 'MALE', 'MALE'),
    ]),
  );
  expect(idsOf(original.selections)).toMatchObject({ hairColor: [32, 31], hairStyle: [22] });

  // Tapping 33 pushes out 32, the oldest, and leaves 31 and 33. Restoring them onto the default
  // selection must also move its visible tab from single to two-tone colours.
  const undone = restoreChoices(start, tap([33], original).selections);
  expect(idsOf(undone.selections).hairColor).toEqual([31, 33]);
  expect(undone.selectedSubCategories.get('hairColor')).toBe('twoToneColor');
});
