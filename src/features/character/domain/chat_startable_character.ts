import {
  type JsonMap,
  numberAt,
  optionalListAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import type { Identifiable } from '@/shared/model/paged_async_value';
import { optionalWholeAt } from './character';

/** A character with which somebody can start a chat. Its fields are those of `CharacterDetail`. */
export interface ChatStartableCharacter extends Identifiable {
  readonly characterId: number;
  readonly characterSettingId?: number;
  /** The picture that its card shows. */
  readonly avatarS3: string;
  readonly avatarName: string;
  readonly authorName?: string;
  readonly authorUsername?: string;
  readonly sampleSentence?: readonly string[];
  readonly personality?: string;
  readonly characterProfile?: string;
  readonly isPublic?: number;
  readonly language?: string;
}

export function readChatStartableCharacter(json: JsonMap): ChatStartableCharacter {
  const characterId = Math.trunc(numberAt(json, 'character_id'));
  return {
    contentId: String(characterId),
    characterId,
    characterSettingId: optionalWholeAt(json, 'charactersetting_id'),
    avatarS3: textAt(json, 's3'),
    avatarName: textAt(json, 'avatar_name'),
    authorName: optionalTextAt(json, 'author_name'),
    authorUsername: optionalTextAt(json, 'author_username'),
    sampleSentence: optionalListAt(json, 'sample_sentence', String),
    personality: optionalTextAt(json, 'personality'),
    characterProfile: optionalTextAt(json, 'character_profile'),
    isPublic: optionalWholeAt(json, 'is_public'),
    language: optionalTextAt(json, 'language'),
  };
}
