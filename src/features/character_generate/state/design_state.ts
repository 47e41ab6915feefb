import { type Ref, stateProvider } from '@/state';
import {
  type CharacterGenerateHistory,
  type DesignHistory,
  getCurrentHistory,
} from '../domain/character_generate_history';
import { emptySelection } from '../domain/empty_selection';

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
