import {
  flagAt,
  type JsonMap,
  numberAt,
  optionalNumberAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import type { Identifiable } from '@/shared/model/paged_async_value';

/** One entry of somebody's list of characters. Two of them are the same when their ids are. */
export interface Character extends Identifiable {
  readonly characterId: number;
  /** The character's chat persona, once one was saved. */
  readonly characterSettingId?: number;
  /** The character's design. */
  readonly avatarId: number;
  /** The address of the icon; empty while the service is still making it. */
  readonly avatarS3: string;
  readonly avatarName: string;
  readonly isMain: boolean;
  /** Its place in the owner's list. */
  readonly order: number;
  /** The viewer's chat room with the character. */
  readonly chatroomId?: string;
}

export function readCharacter(json: JsonMap): Character {
  const characterId = Math.trunc(numberAt(json, 'character_id'));
  return {
    contentId: String(characterId),
    characterId,
    characterSettingId: optionalWholeAt(json, 'charactersetting_id'),
    avatarId: Math.trunc(numberAt(json, 'avatar_id')),
    avatarS3: textAt(json, 's3'),
    avatarName: textAt(json, 'avatar_name'),
    isMain: flagAt(json, 'is_main'),
    order: Math.trunc(numberAt(json, 'order')),
    chatroomId: optionalTextAt(json, 'chatroom_id'),
  };
}

/** The service sends some whole numbers with a fraction. */
export function optionalWholeAt(json: JsonMap, key: string): number | undefined {
  const value = optionalNumberAt(json, key);
  return value === undefined ? undefined : Math.trunc(value);
}
