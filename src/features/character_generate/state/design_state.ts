import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { type Ref, stateProvider } from '@/state';
import { defaultPictures } from '../data/design_pictures';
import { readSavedOptions } from '../data/option_readers';
import {
  addHistory,
  type CharacterGenerateHistory,
  type DesignHistory,
  getCurrentHistory,
} from '../domain/character_generate_history';
import type { CategorizedCharacterPromptOptions } from '../domain/character_prompt_option';
import { emptySelection } from '../domain/character_prompt_selection';
import { savedSelection } from '../domain/default_choices';
import { characterGenerateHistoryProvider } from './held_design';

/** The selected options on the design screen. They may be newer than the visible picture. */
export const characterPromptSelectionProvider = stateProvider(
  (ref) => currentEntry(ref)?.selection ?? emptySelection,
  { name: 'characterPromptSelectionProvider' },
);

export function currentEntry(ref: Ref): CharacterGenerateHistory | undefined {
  return getCurrentHistory(ref.read(characterGenerateHistoryProvider));
}

export function changeHistory(ref: Ref, change: (history: DesignHistory) => DesignHistory): void {
  ref.notifier(characterGenerateHistoryProvider).update(change);
}

/** Adds the first version: the default design, or that of the character being redesigned. */
export function beginDesign(
  ref: Ref,
  catalogue: CategorizedCharacterPromptOptions,
  source: CharacterDetail | undefined,
  initialStandingS3: string | undefined,
): void {
  const selection = savedSelection(catalogue, readSavedOptions(source?.prompts ?? []));
  const defaults = defaultPictures(ref);
  ref.notifier(characterPromptSelectionProvider).set(selection);
  changeHistory(ref, (history) =>
    addHistory(history, {
      selection,
      standingImage: { image: initialStandingS3 || defaults.standing },
      distortingImage: { image: source?.chibiS3 ?? defaults.distorting },
      isOriginal: source !== undefined,
    }),
  );
}
