import type { CharacterPromptCategory } from '../../domain/character_prompt_categories';
import type {
  CategorizedCharacterPromptOptions,
  CharacterPromptOption,
} from '../../domain/character_prompt_option';
import {
  type CharacterPromptSelection,
  genderOf,
  isFor,
  selectedSubSubcategory,
} from '../../domain/character_prompt_selection';
import type { DesignActions } from '../design_actions';

export interface OptionPageProps {
  readonly category: CharacterPromptCategory;
  readonly catalogue: CategorizedCharacterPromptOptions;
  readonly selection: CharacterPromptSelection;
  readonly actions: DesignActions;
}

/** All options of the visible tab. */
export function optionsOfTab(page: OptionPageProps): readonly CharacterPromptOption[] {
  const tab = page.selection.selectedSubCategories.get(page.category);
  return (tab && page.catalogue.get(page.category)?.get(tab)) ?? [];
}

/** The same, filtered by the visible kind and the character's gender. */
export function filterOptions(page: OptionPageProps): readonly CharacterPromptOption[] {
  const kind = selectedSubSubcategory(page.selection, page.category);
  const gender = genderOf(page.selection);
  return optionsOfTab(page).filter(
    (option) => option.subSubCategory === kind && isFor(gender, option),
  );
}
