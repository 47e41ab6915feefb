import type {
  CharacterPromptCategory,
  CharacterPromptSubCategory,
  CharacterPromptSubSubCategory,
} from './character_prompt_categories';

/** The gender of a character; an option can also be for `all`. */
export type Gender = 'female' | 'male';

export interface CharacterPromptOption {
  /** The identity of an option: the other fields differ between a saved one and the catalogue's. */
  readonly promptId: number;
  readonly category: CharacterPromptCategory;
  readonly subCategory: CharacterPromptSubCategory;
  readonly subSubCategory: CharacterPromptSubSubCategory;
  readonly order: number;
  /** Also the key of its label in the dictionary. */
  readonly name?: string;
  readonly explanatoryImage?: string;
  readonly gender?: Gender | 'all';
  /** Its position among the saved options of a character. */
  readonly avatarPromptOrder: number;
}

/** The tabs of one category, in the service's order. None is empty. */
export type SubCategorizedCharacterPromptOptions = ReadonlyMap<
  CharacterPromptSubCategory,
  readonly CharacterPromptOption[]
>;

/** The catalogue, in the service's order. Every category has options. */
export type CategorizedCharacterPromptOptions = ReadonlyMap<
  CharacterPromptCategory,
  SubCategorizedCharacterPromptOptions
>;

/** The labels of the options, by category and name. */
export type CharacterPromptNameDict = ReadonlyMap<
  CharacterPromptCategory,
  ReadonlyMap<string, string>
>;
