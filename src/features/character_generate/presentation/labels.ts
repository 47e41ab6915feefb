import type { L10n } from '@/gen_l10n/l10n';
import { useWatch } from '@/state/react';
import type {
  CharacterPromptCategory,
  CharacterPromptSubCategory,
} from '../domain/character_prompt_categories';
import type { CharacterPromptOption } from '../domain/character_prompt_option';
import { characterPromptNameDictProvider } from '../state/character_prompt_names';

export function categoryLabel(l10n: L10n, category: CharacterPromptCategory): string {
  return {
    appearance: l10n.characterPromptAppearance,
    bang: l10n.characterPromptBang,
    hairStyle: l10n.hairStyle,
    hairOnePoint: l10n.characterPromptHairState,
    hairColor: l10n.hairColor,
    eyeColor: l10n.characterPromptEyeColor,
    eyeType: l10n.characterPromptEyeShape,
    eyeAccessory: l10n.characterPromptEyeAccessory,
    ear: l10n.characterPromptEarShape,
    breasts: l10n.characterPromptBreasts,
    bodyType: l10n.characterPromptBodyType,
    skin: l10n.characterPromptSkin,
    charmPoint: l10n.characterPromptCharmPoint,
    accessory: l10n.characterPromptAccessory,
  }[category];
}

export function subCategoryLabel(l10n: L10n, subCategory: CharacterPromptSubCategory): string {
  return {
    noCategory: '',
    longHair: l10n.hairStyleLong,
    shortHair: l10n.hairStyleShort,
    mediumHair: l10n.hairStyleMedium,
    female: l10n.female,
    male: l10n.male,
    singleColor: l10n.singleColor,
    twoToneColor: l10n.twoToneColor,
    multiColor: l10n.multicolored,
    oddEye: l10n.oddEye,
  }[subCategory];
}

/** An option that isn't in the dictionary is shown by its name. */
export function useOptionLabel(): (option: CharacterPromptOption) => string {
  const dictionary = useWatch(characterPromptNameDictProvider);
  return ({ category, name = '' }) => dictionary.get(category)?.get(name) ?? name;
}
