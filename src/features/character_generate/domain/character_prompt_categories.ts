export type CharacterPromptCategory =
  | 'appearance'
  | 'bang'
  | 'hairStyle'
  | 'hairOnePoint'
  | 'hairColor'
  | 'eyeColor'
  | 'eyeType'
  | 'eyeAccessory'
  | 'ear'
  | 'breasts'
  | 'bodyType'
  | 'skin'
  | 'charmPoint'
  | 'accessory';

/** A tab within a category: a hair length, a gender or a colour scheme. */
export type CharacterPromptSubCategory =
  | 'noCategory'
  | 'longHair'
  | 'shortHair'
  | 'mediumHair'
  | 'female'
  | 'male'
  | 'singleColor'
  | 'twoToneColor'
  | 'multiColor'
  | 'oddEye';

/** Where two-tone hair has its second colour. */
export const twoToneKinds = ['tipsOnly', 'innerColor', 'streakedHair'] as const;
export type TwoToneKind = (typeof twoToneKinds)[number];
export type CharacterPromptSubSubCategory = TwoToneKind | 'noCategory';

type CharacterPromptDisplayType =
  'squareImage' | 'roundImage' | 'imageAndDescription' | 'text' | 'imageAndSlider' | 'tag';

interface CategoryRules {
  readonly maxSelectableCount: number;
  /** 1 if the category is required. */
  readonly minSelectableCount: 0 | 1;
  /** The index, within a tab, of the option that a required category starts with. */
  readonly defaultOptionIndex: number;
  readonly displayType: CharacterPromptDisplayType;
}

const one = { maxSelectableCount: 1, minSelectableCount: 1, defaultOptionIndex: 0 } as const;
const optional = { minSelectableCount: 0, defaultOptionIndex: 0 } as const;

export const categoryRules: Readonly<Record<CharacterPromptCategory, CategoryRules>> = {
  appearance: { ...one, defaultOptionIndex: 1, displayType: 'imageAndSlider' },
  bang: { ...one, displayType: 'squareImage' },
  hairStyle: { ...one, displayType: 'squareImage' },
  hairOnePoint: { ...optional, maxSelectableCount: 2, displayType: 'tag' },
  hairColor: { ...one, maxSelectableCount: 3, displayType: 'roundImage' },
  eyeColor: { ...one, maxSelectableCount: 2, displayType: 'roundImage' },
  eyeType: { ...one, displayType: 'squareImage' },
  eyeAccessory: { ...optional, maxSelectableCount: 2, displayType: 'imageAndDescription' },
  ear: { ...one, displayType: 'squareImage' },
  breasts: { ...one, defaultOptionIndex: 1, displayType: 'text' },
  bodyType: { ...one, defaultOptionIndex: 1, displayType: 'text' },
  skin: { ...one, displayType: 'roundImage' },
  charmPoint: { ...optional, maxSelectableCount: 4, displayType: 'imageAndDescription' },
  accessory: { ...optional, maxSelectableCount: 4, displayType: 'imageAndDescription' },
};

/** The exact number of colours in a colour scheme. */
export const colorChoices: Readonly<Partial<Record<CharacterPromptSubCategory, number>>> = {
  singleColor: 1,
  twoToneColor: 2,
  multiColor: 3,
  oddEye: 2,
};
