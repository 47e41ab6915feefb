/*
 * Turns the service's JSON for one character into a `CharacterDetail`, renaming its snake-case
 * keys. Ids, the order, the name and two of the three pictures are read as required, most other
 * fields as optional.
 */
import {
  type JsonMap,
  jsonMap,
  numberAt,
  optionalListAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import type { CharacterDetail } from '../domain/character_detail';
import { optionalWholeAt } from './character_response';

/**
 * Whole numbers may arrive with a fraction and are cut, so 7.0 becomes 7. A missing
 * `character_profile` becomes an empty text because the domain type requires one, and a null
 * inside `sample_sentence` becomes an empty text instead of "null". The other optional fields stay
 * undefined, which lets callers choose their own fallback.
 */
export function readCharacterDetail(json: JsonMap): CharacterDetail {
  return {
    characterId: Math.trunc(numberAt(json, 'character_id')),
    order: Math.trunc(numberAt(json, 'order')),
    fullBodyS3: textAt(json, 's3_1'),
    closeUpS3: optionalTextAt(json, 's3_2'),
    chibiS3: textAt(json, 's3_3'),
    avatarName: textAt(json, 'avatar_name'),
    coverImage: optionalTextAt(json, 'cover_image'),
    charactersettingId: optionalWholeAt(json, 'charactersetting_id'),
    authorName: optionalTextAt(json, 'author_name'),
    authorUsername: optionalTextAt(json, 'author_username'),
    chatroomId: optionalTextAt(json, 'chatroom_id'),
    sampleSentence: optionalListAt(json, 'sample_sentence', (sentence) => String(sentence ?? '')),
    personality: optionalTextAt(json, 'personality'),
    characterProfile: optionalTextAt(json, 'character_profile') ?? '',
    isPublic: optionalWholeAt(json, 'is_public'),
    language: optionalTextAt(json, 'language'),
    avatarId: optionalWholeAt(json, 'avatar_id'),
    prompts: optionalListAt(json, 'prompts', jsonMap),
  };
}
