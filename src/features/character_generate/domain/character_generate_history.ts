import type { CharacterPromptSelection } from './character_prompt_selection';

/** A picture of a design that is no character yet. */
export interface UnregisteredCharacterImage {
  readonly pictureId?: string;
  /** The file as it came over the websocket, which the service wants back, or an address. */
  readonly image?: Blob | string;
}

/** One look of a design: a picture, and the options that it was drawn from. */
export interface CharacterGenerateHistory {
  readonly selection: CharacterPromptSelection;
  /** Given by the confirmation. */
  readonly avatarId?: number;
  readonly standingImage: UnregisteredCharacterImage;
  /** The chibi, which is drawn only for a confirmed look. */
  readonly distortingImage: UnregisteredCharacterImage;
  /** The look that a re-design starts from. */
  readonly isOriginal: boolean;
}

/** The looks of a design, the oldest first. */
export interface DesignHistory {
  readonly entries: readonly CharacterGenerateHistory[];
  readonly currentIndex: number;
}

export function getCurrentHistory(history: DesignHistory): CharacterGenerateHistory | undefined {
  return history.entries[history.currentIndex];
}

export function canUndo({ currentIndex }: DesignHistory): boolean {
  return currentIndex > 0;
}

export function canRedo({ entries, currentIndex }: DesignHistory): boolean {
  return currentIndex < entries.length - 1;
}

export function undo(history: DesignHistory): DesignHistory {
  return canUndo(history) ? { ...history, currentIndex: history.currentIndex - 1 } : history;
}

export function redo(history: DesignHistory): DesignHistory {
  return canRedo(history) ? { ...history, currentIndex: history.currentIndex + 1 } : history;
}

/** A new look takes the place of what could be redone. One that is there already is only shown. */
export function addHistory(history: DesignHistory, entry: CharacterGenerateHistory): DesignHistory {
  const known = indexOfPicture(history, entry.standingImage.pictureId);
  if (known >= 0) return { ...history, currentIndex: known };
  const currentIndex = history.currentIndex + 1;
  return { entries: [...history.entries.slice(0, currentIndex), entry], currentIndex };
}

export function indexOfPicture({ entries }: DesignHistory, pictureId: string | undefined): number {
  if (pictureId === undefined) return -1;
  return entries.findIndex(({ standingImage }) => standingImage.pictureId === pictureId);
}

export function updateCurrentHistory(
  history: DesignHistory,
  change: Partial<CharacterGenerateHistory>,
): DesignHistory {
  const entries = history.entries.map((entry, index) =>
    index === history.currentIndex ? { ...entry, ...change } : entry,
  );
  return { ...history, entries };
}
