/*
 * Builds the selection that a design starts from, either the catalogue's defaults or a character's
 * saved options laid over them, and adapts a selection to another gender. The age is handled as a
 * position in the visible appearance tab, which is how it carries over from one gender to the
 * other. Selections are never changed in place: each step returns a new one, in which the visible
 * tabs follow the chosen options.
 */
import { type CharacterPromptCategory, categoryRules } from './character_prompt_categories';
import type {
  CategorizedCharacterPromptOptions,
  CharacterPromptOption,
  Gender,
} from './character_prompt_option';
import {
  type CharacterPromptSelection,
  chosenIn,
  isFor,
  restoreChoices,
  selectSubCategory,
  withChosen,
} from './character_prompt_selection';
import { emptySelection } from './empty_selection';

/** The selected options of a new design. */
export function defaultSelection(
  catalogue: CategorizedCharacterPromptOptions,
): CharacterPromptSelection {
  let selection = emptySelection;
  for (const [category, tabs] of catalogue) {
    // Relies on the catalogue having no empty category or tab; an empty category would make this
    // destructuring throw.
    const [tab, options] = [...tabs][0]!;
    const isRequired = categoryRules[category].minSelectableCount > 0;
    const chosen = isRequired ? [defaultAmong(options, category)!] : [];
    // The tab is set first because `withChosen` leaves it alone when nothing is chosen, and an
    // optional category would then have no visible tab.
    selection = withChosen(selectSubCategory(selection, category, tab), category, chosen);
  }
  return selection;
}

/** The options from which a character was made, with defaults for those that are missing. */
export function savedSelection(
  catalogue: CategorizedCharacterPromptOptions,
  saved: readonly CharacterPromptOption[],
): CharacterPromptSelection {
  const choices = new Map<CharacterPromptCategory, readonly CharacterPromptOption[]>();
  // Sorts a copy, as the argument is read-only. The order matters: the first colour is the main
  // one, and the oldest choice is the first to be dropped.
  for (const option of [...saved].sort((a, b) => a.avatarPromptOrder - b.avatarPromptOrder)) {
    choices.set(option.category, [...(choices.get(option.category) ?? []), option]);
  }
  const defaults = defaultSelection(catalogue);
  const isMale = choices.get('appearance')?.[0]?.gender === 'male';
  // The gender is changed before the saved options are applied, so that categories without a saved
  // option get male defaults.
  return restoreChoices(isMale ? changeGender(defaults, catalogue, 'male') : defaults, choices);
}

/** The age options for the character's gender, from young to old. */
export function agesOf(
  selection: CharacterPromptSelection,
  catalogue: CategorizedCharacterPromptOptions,
): readonly CharacterPromptOption[] {
  const tab = selection.selectedSubCategories.get('appearance');
  return (tab && catalogue.get('appearance')?.get(tab)) ?? [];
}

/** The position of the age slider. */
export function calculateAgeValue(
  selection: CharacterPromptSelection,
  catalogue: CategorizedCharacterPromptOptions,
): number {
  const ages = agesOf(selection, catalogue);
  const [chosen] = chosenIn(selection, 'appearance');
  if (chosen === undefined || ages.length === 0) return 0;
  const index = ages.findIndex(({ promptId }) => promptId === chosen.promptId);
  // A saved option may be missing from the catalogue; orders are numbered across both genders.
  return index >= 0 ? index : Math.abs(chosen.order) % ages.length;
}

/**
 * Hair style is handled separately, because its usual tab depends on the gender; these categories
 * are searched in their visible tab.
 */
const pickedByGender = ['bang', 'eyeType', 'ear', 'breasts', 'bodyType'] as const;

/** Keeps the age and selects the other gender's defaults. Without a default, an option stays. */
export function changeGender(
  selection: CharacterPromptSelection,
  catalogue: CategorizedCharacterPromptOptions,
  gender: Gender,
): CharacterPromptSelection {
  const ages = catalogue.get('appearance')?.get(gender) ?? [];
  // If the new gender has fewer ages, its last one is taken.
  const appearance = ages[calculateAgeValue(selection, catalogue)] ?? ages.at(-1);
  if (appearance === undefined) return selection;
  const defaults = pickedByGender.map((category) => {
    const tab = selection.selectedSubCategories.get(category);
    const options = (tab && catalogue.get(category)?.get(tab)) ?? [];
    // The default index counts within the filtered list, so options of the other gender don't
    // shift it.
    return defaultAmong(
      options.filter((option) => isFor(gender, option)),
      category,
    );
  });
  const picked = [appearance, ...defaults, defaultHairStyle(catalogue, gender)];
  // A category without a default is left out of the map, so `restoreChoices` doesn't touch it.
  return restoreChoices(
    selection,
    new Map(picked.flatMap((option) => (option ? [[option.category, [option]]] : []))),
  );
}

function defaultHairStyle(catalogue: CategorizedCharacterPromptOptions, gender: Gender) {
  const lengths = catalogue.get('hairStyle');
  const usual = lengths?.get(gender === 'male' ? 'shortHair' : 'longHair') ?? [];
  // The usual length comes first, so its options for all genders are preferred to other lengths.
  // Its options appear twice, which is harmless because `find` stops at the first match.
  const all = [...usual, ...[...(lengths?.values() ?? [])].flat()];
  return (
    usual.find((option) => option.gender === gender) ?? all.find((option) => isFor(gender, option))
  );
}

function defaultAmong(
  options: readonly CharacterPromptOption[],
  category: CharacterPromptCategory,
) {
  // Falls back to the last option if the list is too short, and gives undefined for an empty one.
  return options[categoryRules[category].defaultOptionIndex] ?? options.at(-1);
}
