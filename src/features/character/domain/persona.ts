import type { L10n } from '@/gen_l10n/l10n';
import type { CharacterDetail } from './character_detail';
import { Language, type LanguageName } from './language';

/** What an owner writes about a character. It is always saved whole. */
export interface Persona {
  readonly avatarName: string;
  /** The settings and the world view, which the AI is given. */
  readonly personality: string;
  /** Example dialogues, each as `readDialogue` reads it. */
  readonly sampleSentence: readonly string[];
  readonly language: LanguageName;
  /** What the card shows; the AI is not given it. */
  readonly characterProfile: string;
  /** The code of one of the `publicationScopes`. */
  readonly isPublic: number;
}

/** A persona as the service has saved it. */
export interface CharacterSetting {
  readonly charactersettingId: number;
  readonly characterId: number;
  readonly avatarName: string;
  readonly authorUsername: string;
  readonly authorName: string;
  readonly sampleSentence?: readonly string[];
  readonly personality?: string;
  readonly characterProfile?: string;
  readonly language: string;
  readonly isPublic: number;
}

/** Who may use a character, from the smallest circle to everybody. */
export const publicationScopes = [
  { code: 0, text: 'doNotPublish' },
  { code: 1, text: 'publishToFollowers' },
  { code: 3, text: 'publishToFollowings' },
  { code: 2, text: 'publish' },
] as const;

export function publicationScopeText(l10n: L10n, isPublic: number | undefined): string {
  return l10n[publicationScopes.find(({ code }) => code === isPublic)?.text ?? 'unset'];
}

/** What a save sends for the parts that it leaves alone. */
export function personaOf(detail: CharacterDetail): Persona {
  return {
    avatarName: detail.avatarName,
    personality: detail.personality ?? '',
    sampleSentence: detail.sampleSentence ?? [],
    language: Language.codeToName(detail.language),
    characterProfile: detail.characterProfile,
    isPublic: detail.isPublic ?? 0,
  };
}
