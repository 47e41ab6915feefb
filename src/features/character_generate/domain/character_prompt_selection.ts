import {
  type CharacterPromptCategory,
  type CharacterPromptSubCategory,
  type CharacterPromptSubSubCategory,
  categoryRules,
  colorChoices,
  twoToneKinds,
} from './character_prompt_categories';
import type { CharacterPromptOption, Gender } from './character_prompt_option';

type ByCategory<T> = ReadonlyMap<CharacterPromptCategory, T>;

/** The selected options by category, oldest selection first: the first colour is the main one. */
export type ChosenOptions = ByCategory<readonly CharacterPromptOption[]>;

export interface CharacterPromptSelection {
  readonly selections: ChosenOptions;
  /** The visible tab of each category. Switching tabs doesn't change the selected options. */
  readonly selectedSubCategories: ByCategory<CharacterPromptSubCategory>;
  readonly selectedSubSubCategories: ByCategory<CharacterPromptSubSubCategory>;
}

export function chosenIn(
  selection: CharacterPromptSelection,
  category: CharacterPromptCategory,
): readonly CharacterPromptOption[] {
  return selection.selections.get(category) ?? [];
}

export function isSelected(
  selection: CharacterPromptSelection,
  { category, promptId }: CharacterPromptOption,
): boolean {
  return chosenIn(selection, category).some((chosen) => chosen.promptId === promptId);
}

export function genderOf(selection: CharacterPromptSelection): Gender {
  return chosenIn(selection, 'appearance')[0]?.gender === 'male' ? 'male' : 'female';
}

export function isFor(gender: Gender, option: CharacterPromptOption): boolean {
  return option.gender === gender || option.gender === 'all';
}

/** The visible kind of two-tone hair; no other tab has kinds. */
export function selectedSubSubcategory(
  selection: CharacterPromptSelection,
  category: CharacterPromptCategory,
): CharacterPromptSubSubCategory {
  if (selection.selectedSubCategories.get(category) !== 'twoToneColor') return 'noCategory';
  return selection.selectedSubSubCategories.get(category) ?? twoToneKinds[0];
}

export function selectSubCategory(
  selection: CharacterPromptSelection,
  category: CharacterPromptCategory,
  subCategory: CharacterPromptSubCategory,
): CharacterPromptSelection {
  if (selection.selectedSubCategories.get(category) === subCategory) return selection;
  const selectedSubCategories = new Map(selection.selectedSubCategories).set(category, subCategory);
  const switched = { ...selection, selectedSubCategories };
  if (subCategory !== 'twoToneColor') return switched;
  return selectSubSubCategory(switched, category, twoToneKinds[0]);
}

export function selectSubSubCategory(
  selection: CharacterPromptSelection,
  category: CharacterPromptCategory,
  kind: CharacterPromptSubSubCategory,
): CharacterPromptSelection {
  const selectedSubSubCategories = new Map(selection.selectedSubSubCategories).set(category, kind);
  return { ...selection, selectedSubSubCategories };
}

/** Selects these options in a category, and shows the tab and the kind that they are in. */
export function withChosen(
  selection: CharacterPromptSelection,
  category: CharacterPromptCategory,
  options: readonly CharacterPromptOption[],
): CharacterPromptSelection {
  const chosen = { ...selection, selections: new Map(selection.selections).set(category, options) };
  const [first] = options;
  if (first === undefined) return chosen;
  const inTab = selectSubCategory(chosen, category, first.subCategory);
  if (first.subSubCategory === 'noCategory') return inTab;
  return selectSubSubCategory(inTab, category, first.subSubCategory);
}

/** Restores these options, for undo and redo. */
export function restoreChoices(
  selection: CharacterPromptSelection,
  choices: ChosenOptions,
): CharacterPromptSelection {
  let restored = selection;
  for (const [category, options] of choices) restored = withChosen(restored, category, options);
  return restored;
}

/** A category has options of one tab and one kind. Beyond its limit, the oldest is dropped. */
export function selectOption(
  selection: CharacterPromptSelection,
  option: CharacterPromptOption,
): CharacterPromptSelection {
  const { category, subCategory, subSubCategory } = option;
  const { maxSelectableCount } = categoryRules[category];
  const limit = Math.min(colorChoices[subCategory] ?? maxSelectableCount, maxSelectableCount);
  const kept = chosenIn(selection, category).filter(
    (other) =>
      other.promptId !== option.promptId &&
      other.subCategory === subCategory &&
      other.subSubCategory === subSubCategory,
  );
  return withChosen(selection, category, [...kept, option].slice(-limit));
}

/** The selection after a tap on an option; undefined if a required category would become empty. */
export function toggleOption(
  selection: CharacterPromptSelection,
  option: CharacterPromptOption,
): CharacterPromptSelection | undefined {
  if (!isSelected(selection, option)) return selectOption(selection, option);
  const { category, promptId } = option;
  const others = chosenIn(selection, category).filter((other) => other.promptId !== promptId);
  if (others.length < categoryRules[category].minSelectableCount) return undefined;
  return withChosen(selection, category, others);
}
