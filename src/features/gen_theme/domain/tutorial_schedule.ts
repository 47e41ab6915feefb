import type { L10n } from '@/gen_l10n/l10n';

/** One step of the walk through a theme. */
export interface TutorialSession {
  /** The tab that it stands on: the character's is the first. */
  readonly cardIndex: number;
  /** The option or the own character to choose. */
  readonly optionIndex?: number;
  /** What the user is to type. */
  readonly text?: string;
  readonly instruction: string;
}

/** For each of `tutorialThemeIds`: the option to choose on each card, and the word for the last. */
const scripts = [
  { options: [3, 3], word: 'themePromptBotanicalArt' },
  { options: [1, 2], word: 'themePromptColoredPencil' },
  { options: [0, 1, 2, 2, 1], word: 'themePromptForest' },
  { options: [1, 0, 2], word: 'themePromptGhost' },
  { options: [5, 2, 2, 1, 1, 1, 2], word: 'themePromptSweater' },
] as const;

/** No steps for a theme that has no script. */
export function tutorialSchedule(
  l10n: L10n,
  themeId: string,
  tutorialThemeIds: readonly string[],
): readonly TutorialSession[] {
  const script = scripts[tutorialThemeIds.indexOf(themeId)];
  if (script === undefined) return [];
  const text = l10n[script.word];
  return [
    { optionIndex: 0, instruction: l10n.themeTutorialSelectCharacter },
    ...script.options.map((optionIndex) => ({
      optionIndex,
      instruction: l10n.themeTutorialSelect,
    })),
    { text, instruction: l10n.themeTutorialEnterText(text) },
  ].map((session, cardIndex) => ({ ...session, cardIndex }));
}
