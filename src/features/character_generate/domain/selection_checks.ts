import { type CharacterPromptCategory, colorChoices } from './character_prompt_categories';
import {
  type CharacterPromptSelection,
  type ChosenOptions,
  chosenIn,
  genderOf,
} from './character_prompt_selection';

/** The number of colours that a category's scheme requires, if a different number is selected. */
export function unmetColorCount(
  selection: CharacterPromptSelection,
  category: CharacterPromptCategory,
): number | undefined {
  const chosen = chosenIn(selection, category);
  const wanted = chosen[0] && colorChoices[chosen[0].subCategory];
  return wanted === chosen.length ? undefined : wanted;
}

/** The options to save. Of a category with both genders, only the character's are kept. */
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
