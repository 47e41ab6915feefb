import type {
  CharacterPromptCategory,
  CharacterPromptSubCategory,
  CharacterPromptSubSubCategory,
} from './character_prompt_categories';

/** What a character can be; an option can also be for `all`. */
export type Gender = 'female' | 'male';

export interface CharacterPromptOption {
  /** What options are compared by: a saved one differs from the catalogue's in other fields. */
  readonly promptId: number;
  readonly category: CharacterPromptCategory;
  readonly subCategory: CharacterPromptSubCategory;
  readonly subSubCategory: CharacterPromptSubSubCategory;
  readonly order: number;
  /** Also the key of its label in the dictionary. */
  readonly name?: string;
  readonly explanatoryImage?: string;
  readonly gender?: Gender | 'all';
  /** Its place among the saved options of a character. */
  readonly avatarPromptOrder: number;
}

/** The tabs of one category, in the service's order. None is empty. */
export type SubCategorizedCharacterPromptOptions = ReadonlyMap<
  CharacterPromptSubCategory,
  readonly CharacterPromptOption[]
>;

/** The catalogue, in the service's order. Every category in it has options. */
export type CategorizedCharacterPromptOptions = ReadonlyMap<
  CharacterPromptCategory,
  SubCategorizedCharacterPromptOptions
>;

/** The labels of the options, by category and name. */
export type CharacterPromptNameDict = ReadonlyMap<
  CharacterPromptCategory,
  ReadonlyMap<string, string>
>;
