import type { L10n } from '@/gen_l10n/l10n';

/** One step of the tutorial about a theme. */
export interface TutorialSession {
  /** The index of its tab; the first one is for the character. */
  readonly cardIndex: number;
  /** The option or the own character to select. */
  readonly optionIndex?: number;
  /** The text to type. */
  readonly text?: string;
  readonly instruction: string;
}

/** For each of `tutorialThemeIds`: the option to select per card, and the text for the last one. */
const scripts = [
  { options: [3, 3], word: 'themePromptBotanicalArt' },
  { options: [1, 2], word: 'themePromptColoredPencil' },
  { options: [0, 1, 2, 2, 1], word: 'themePromptForest' },
  { options: [1, 0, 2], word: 'themePromptGhost' },
  { options: [5, 2, 2, 1, 1, 1, 2], word: 'themePromptSweater' },
] as const;

/** Empty for a theme without a script. */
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
