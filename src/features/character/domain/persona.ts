import type { L10n } from '@/gen_l10n/l10n';
import type { CharacterDetail } from './character_detail';
import { Language } from './language';

/** What an owner writes about a character. It is always saved as a whole. */
export interface Persona {
  readonly avatarName: string;
  /** The character's settings and world view, which the AI receives. */
  readonly personality: string;
  /** Example dialogues, each as `readDialogue` reads it. */
  readonly sampleSentence: readonly string[];
  /** The code, which may be one that this client doesn't know. */
  readonly language: string;
  /** Shown on the card; the AI doesn't receive it. */
  readonly characterProfile: string;
  /** The code of one of the `publicationScopes`. */
  readonly isPublic: number;
}

/** What the service adds to a saved persona. */
export type CharacterSetting = Pick<
  CharacterDetail,
  'charactersettingId' | 'authorUsername' | 'authorName'
>;

/** Who may use a character, from the fewest people to everybody. */
export const publicationScopes = [
  { code: 0, text: 'doNotPublish' },
  { code: 1, text: 'publishToFollowers' },
  { code: 3, text: 'publishToFollowings' },
  { code: 2, text: 'publish' },
] as const;

export function publicationScopeText(l10n: L10n, isPublic: number | undefined): string {
  return l10n[publicationScopes.find(({ code }) => code === isPublic)?.text ?? 'unset'];
}

/** The saved persona, to send for the fields that a change leaves alone. */
export function personaOf(detail: CharacterDetail): Persona {
  return {
    avatarName: detail.avatarName,
    personality: detail.personality ?? '',
    sampleSentence: detail.sampleSentence ?? [],
    language: detail.language || Language.nameToCode('japanese'),
    characterProfile: detail.characterProfile,
    isPublic: detail.isPublic ?? 0,
  };
}
