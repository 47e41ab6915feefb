/*
 * Reads characters with which a chat can be started, either one by one or as a batch with a
 * cursor. Both ways share one reader, and a batch only swaps the picture beforehand.
 */
import {
  type JsonMap,
  jsonMap,
  listAt,
  numberAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import type { CharacterBatch, ChatStartableCharacter } from '../domain/chat_startable_character';
import { optionalWholeAt } from './character_response';

/**
 * `contentId` is the cut id as text, so 5.0 gives "5", and it identifies the entry in a paged
 * list.
 */
export function readChatStartableCharacter(json: JsonMap): ChatStartableCharacter {
  const characterId = Math.trunc(numberAt(json, 'character_id'));
  return {
    contentId: String(characterId),
    characterId,
    characterSettingId: optionalWholeAt(json, 'charactersetting_id'),
    avatarS3: textAt(json, 's3'),
    avatarName: textAt(json, 'avatar_name'),
    characterProfile: optionalTextAt(json, 'character_profile'),
    isPublic: optionalWholeAt(json, 'is_public'),
    language: optionalTextAt(json, 'language'),
  };
}

/** Other people's characters are shown by their covers. */
export function readCharacterBatch(json: JsonMap): CharacterBatch {
  return {
    characters: listAt(json, 'characters', (item) => {
      const character = jsonMap(item);
      // The later `s3` replaces the one from the spread. Without a cover it becomes an empty text,
      // because the reader requires the key.
      return readChatStartableCharacter({ ...character, s3: character.cover_image ?? '' });
    }),
    acquiredTime: optionalTextAt(json, 'acquired_time'),
  };
}
