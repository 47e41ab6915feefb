/*
 * Fetches the options for designing a character and arranges them in nested maps: category, then
 * sub-category, then a list of options. The names in the answer select the category, and each item
 * is converted by itself and filed under the sub-category it states. The tables of names translate
 * between the service's spelling and the one used here.
 */
import {
  type JsonMap,
  jsonList,
  jsonMap,
  memberAt,
  numberAt,
  optionalNumberAt,
  optionalTextAt,
} from '@/shared/model/json';
import type { Ref } from '@/state';
import type {
  CharacterPromptCategory,
  CharacterPromptSubCategory,
} from '../domain/character_prompt_categories';
import type {
  CategorizedCharacterPromptOptions,
  CharacterPromptOption,
  SubCategorizedCharacterPromptOptions,
} from '../domain/character_prompt_option';
import { guestRequest } from './guest_request';

/** The names of the categories in answers. Requests use the same names in lower case. */
export const categoryNames: Readonly<Record<CharacterPromptCategory, string>> = {
  appearance: 'APPEARANCE',
  bang: 'BANG',
  hairStyle: 'HAIR_STYLE',
  hairOnePoint: 'HAIR_ONE_POINT',
  hairColor: 'HAIR_COLOR',
  eyeColor: 'EYE_COLOR',
  eyeType: 'EYE_TYPE',
  eyeAccessory: 'EYE_ACCESSORY',
  ear: 'EAR',
  breasts: 'BREASTS',
  bodyType: 'BODY_TYPE',
  skin: 'SKIN',
  charmPoint: 'CHARM_POINT',
  accessory: 'ACCESSORY',
};

const subCategories = {
  '': 'noCategory',
  LONG_HAIR: 'longHair',
  SHORT_HAIR: 'shortHair',
  MEDIUM_HAIR: 'mediumHair',
  FEMALE: 'female',
  MALE: 'male',
  SINGLE_COLOR: 'singleColor',
  TWO_TONE_COLOR: 'twoToneColor',
  MULTI_COLOR: 'multiColor',
  ODD_EYE: 'oddEye',
} as const;

const subSubCategories = {
  '': 'noCategory',
  TIPS_ONLY: 'tipsOnly',
  INNER_COLOR: 'innerColor',
  STREAKED_HAIR: 'streakedHair',
} as const;

const genders = { '': 'all', FEMALE: 'female', MALE: 'male' } as const;

export function categoryNamed(name: string): CharacterPromptCategory | undefined {
  const categories = Object.keys(categoryNames) as CharacterPromptCategory[];
  // Case doesn't matter: "hair_style" and "HAIR_STYLE" both give `hairStyle`. An unknown name
  // gives undefined.
  return categories.find((category) => categoryNames[category] === name.toUpperCase());
}

export async function getCharacterPrompt(ref: Ref): Promise<CategorizedCharacterPromptOptions> {
  return readCatalogue(await guestRequest(ref, 'character/prompts/'));
}

/** Skips categories that this client doesn't know, and those without options. */
export function readCatalogue(json: JsonMap): CategorizedCharacterPromptOptions {
  const catalogue = new Map<CharacterPromptCategory, SubCategorizedCharacterPromptOptions>();
  for (const [name, options] of Object.entries(json)) {
    const category = categoryNamed(name);
    // Comes before the items are read, so an unknown category may hold items of a form that
    // `readOption` couldn't handle.
    if (category === undefined) continue;
    const tabs = new Map<CharacterPromptSubCategory, readonly CharacterPromptOption[]>();
    for (const item of jsonList(options)) {
      const option = readOption(jsonMap(item), category);
      // The lists are read-only, so each option makes a new one. Items with LONG_HAIR, SHORT_HAIR
      // and LONG_HAIR give two tabs, with 2 options and 1. Options stay in the sequence of the
      // answer; their `order` is stored but not applied here.
      tabs.set(option.subCategory, [...(tabs.get(option.subCategory) ?? []), option]);
    }
    if (tabs.size > 0) catalogue.set(category, tabs);
  }
  return catalogue;
}

/**
 * The category comes from the caller, as it is the key above the items. Fractions are cut off, so
 * 2.9 becomes 2, and a missing `avatarprompt_order` counts as 0.
 */
export function readOption(
  json: JsonMap,
  category: CharacterPromptCategory,
): CharacterPromptOption {
  // Keeps an option without a gender undefined, apart from those whose gender is looked up in
  // `genders`, where MALE gives `male`.
  const hasGender = optionalTextAt(json, 'gender') !== undefined;
  return {
    promptId: Math.trunc(numberAt(json, 'prompt_id')),
    category,
    subCategory: memberAt(json, 'sub_category', subCategories),
    subSubCategory: memberAt(json, 'sub_sub_category', subSubCategories),
    order: Math.trunc(numberAt(json, 'order')),
    name: optionalTextAt(json, 'name'),
    explanatoryImage: optionalTextAt(json, 'explanatory_image'),
    gender: hasGender ? memberAt(json, 'gender', genders) : undefined,
    avatarPromptOrder: Math.trunc(optionalNumberAt(json, 'avatarprompt_order') ?? 0),
  };
}
