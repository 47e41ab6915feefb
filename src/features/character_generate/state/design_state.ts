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

/** The state of one design screen. Several can be open at once. */
export type Design = ReturnType<typeof newDesign>;

export function newDesign(keepAlive: 'guest' | false = false) {
  const historyProvider = stateProvider<DesignHistory>(() => ({ entries: [], currentIndex: -1 }), {
    name: 'designHistoryProvider',
    keepAlive,
  });
  return {
    historyProvider,
    /** The selected options. They may be newer than the visible picture. */
    selectionProvider: stateProvider(
      (ref) => getCurrentHistory(ref.read(historyProvider))?.selection ?? emptySelection,
      { name: 'designSelectionProvider' },
    ),
  };
}

export function currentEntry(
  ref: Ref,
  { historyProvider }: Design,
): CharacterGenerateHistory | undefined {
  return getCurrentHistory(ref.read(historyProvider));
}

export function changeHistory(
  ref: Ref,
  { historyProvider }: Design,
  change: (history: DesignHistory) => DesignHistory,
): void {
  ref.notifier(historyProvider).update(change);
}

/** Adds the first version: the default design, or that of the character being redesigned. */
export function beginDesign(
  ref: Ref,
  design: Design,
  catalogue: CategorizedCharacterPromptOptions,
  source?: CharacterDetail,
  initialStandingS3?: string,
): void {
  const selection = savedSelection(catalogue, readSavedOptions(source?.prompts ?? []));
  const defaults = defaultPictures(ref);
  ref.notifier(design.selectionProvider).set(selection);
  changeHistory(ref, design, (history) =>
    addHistory(history, {
      selection,
      standingImage: { image: initialStandingS3 || defaults.standing },
      distortingImage: { image: source?.chibiS3 ?? defaults.distorting },
      isOriginal: source !== undefined,
    }),
  );
}
