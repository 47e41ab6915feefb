/*
 * Reads a list of characters and its limits from the service's JSON. `readCharacterList` goes
 * through the entries with `readCharacter` and reads the limits separately, and the other readers
 * of characters borrow `optionalWholeAt` from here.
 */
import {
  flagAt,
  type JsonMap,
  jsonMap,
  listAt,
  mapAt,
  numberAt,
  optionalNumberAt,
  textAt,
} from '@/shared/model/json';
import type { Character } from '../domain/character';
import type {
  CharacterListResponse,
  CharacterRegisterLimit,
} from '../domain/character_list_response';

/**
 * `s3` has to be present but may be empty, which means that the icon is still being made; a
 * missing key makes the entry unreadable.
 */
export function readCharacter(json: JsonMap): Character {
  return {
    characterId: Math.trunc(numberAt(json, 'character_id')),
    avatarId: Math.trunc(numberAt(json, 'avatar_id')),
    avatarS3: textAt(json, 's3'),
    avatarName: textAt(json, 'avatar_name'),
    isMain: flagAt(json, 'is_main'),
    order: Math.trunc(numberAt(json, 'order')),
  };
}

/** The service sends some whole numbers with a fraction. */
export function optionalWholeAt(json: JsonMap, key: string): number | undefined {
  const value = optionalNumberAt(json, key);
  // Undefined has to be passed on as it is, because `Math.trunc(undefined)` would give NaN.
  return value === undefined ? undefined : Math.trunc(value);
}

export function readCharacterList(json: JsonMap): CharacterListResponse {
  return {
    characters: listAt(json, 'characters', (character) => readCharacter(jsonMap(character))),
    characterRegisterLimitV2: readCharacterRegisterLimit(
      mapAt(json, 'character_register_limit_v2'),
    ),
  };
}

/**
 * Both numbers are needed, since the limit that counts is their sum: 3 and 2 leave room for 5
 * characters.
 */
export function readCharacterRegisterLimit(json: JsonMap): CharacterRegisterLimit {
  return {
    subscriptionLimit: Math.trunc(numberAt(json, 'subscription_limit')),
    withoutSubscriptionLimit: Math.trunc(numberAt(json, 'without_subscription_limit')),
  };
}
