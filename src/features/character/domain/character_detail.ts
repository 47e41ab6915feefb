import type { JsonMap } from '@/shared/model/json';
import type { Character } from './character';

/** Everything the service tells about one character. */
export interface CharacterDetail {
  readonly characterId: number;
  readonly order: number;
  readonly fullBodyS3: string;
  readonly closeUpS3?: string;
  readonly chibiS3: string;
  readonly avatarName: string;
  /** The picture that its owner chose; `fullBodyS3` is used while this is missing or empty. */
  readonly coverImage?: string;
  readonly charactersettingId?: number;
  readonly authorName?: string;
  readonly authorUsername?: string;
  readonly chatroomId?: string;
  /** Example dialogues: a situation and a line joined by "*", or the line alone. */
  readonly sampleSentence?: readonly string[];
  readonly personality?: string;
  readonly characterProfile: string;
  /** 0 private, 1 for followers, 2 public, 3 for those the author follows. */
  readonly isPublic?: number;
  readonly language?: string;
  readonly avatarId?: number;
  /** The saved choices of its design, in the format that the design screen reads. */
  readonly prompts?: readonly JsonMap[];
}

/** Placeholder until the character is loaded; its id belongs to nobody. */
export const emptyCharacterDetail: CharacterDetail = {
  characterId: 0,
  order: 0,
  fullBodyS3: '',
  closeUpS3: '',
  chibiS3: '',
  avatarName: '',
  coverImage: '',
  charactersettingId: 0,
  authorName: '',
  authorUsername: '',
  sampleSentence: [],
  personality: '',
  characterProfile: '',
  isPublic: 0,
  language: '',
  avatarId: 0,
};

/** Placeholder for a character that could not be fetched, or that its owner doesn't show. */
export const failedCharacterDetail: CharacterDetail = { ...emptyCharacterDetail };

export function isLoaded(detail: CharacterDetail): boolean {
  return detail.characterId !== emptyCharacterDetail.characterId;
}

/** Somebody else's character, in the form in which it can be chosen for a picture. */
export function asCharacter(detail: CharacterDetail): Character {
  const { characterId, avatarId = 0, chibiS3: avatarS3, avatarName, order } = detail;
  return { characterId, avatarId, avatarS3, avatarName, isMain: false, order };
}
