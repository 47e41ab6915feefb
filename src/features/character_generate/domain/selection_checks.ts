import { type CharacterPromptCategory, colorChoices } from './character_prompt_categories';
import {
  type CharacterPromptSelection,
  type ChosenOptions,
  chosenIn,
  genderOf,
} from './character_prompt_selection';

/** How many colours a category's scheme asks for, where it holds another number of them. */
export function unmetColorCount(
  selection: CharacterPromptSelection,
  category: CharacterPromptCategory,
): number | undefined {
  const chosen = chosenIn(selection, category);
  const wanted = chosen[0] && colorChoices[chosen[0].subCategory];
  return wanted === chosen.length ? undefined : wanted;
}

/** The choices that are saved: a category with options of both genders keeps the character's. */
export function withoutOtherGender(selection: CharacterPromptSelection): ChosenOptions {
  const own = genderOf(selection);
  const other = own === 'male' ? 'female' : 'male';
  return new Map(
    [...selection.selections].map(([category, options]) => [
      category,
      options.some(({ gender }) => gender === own)
        ? options.filter(({ gender }) => gender !== other)
        : options,
    ]),
  );
}
