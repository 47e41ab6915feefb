import type { CharacterPromptSelection } from './character_prompt_selection';

/** A picture of a design that isn't a character yet. */
export interface UnregisteredCharacterImage {
  readonly pictureId?: string;
  /** The file received over the websocket, which the service wants back later, or an address. */
  readonly image?: Blob | string;
}

/** One version of a design: a picture, and the options from which it was generated. */
export interface CharacterGenerateHistory {
  readonly selection: CharacterPromptSelection;
  /** Set once the design is confirmed. */
  readonly avatarId?: number;
  readonly standingImage: UnregisteredCharacterImage;
  /** The chibi, which is only generated for a confirmed design. */
  readonly distortingImage: UnregisteredCharacterImage;
  /** Whether this is the existing character, from which a redesign starts. */
  readonly isOriginal: boolean;
}

/** The versions of a design, oldest first. */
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

/** Adds a version and drops those that could be redone. An existing one only becomes current. */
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
