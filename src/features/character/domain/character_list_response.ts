import type { Character } from './character';

/** How many characters somebody may have: the sum of both numbers. */
export interface CharacterRegisterLimit {
  readonly subscriptionLimit: number;
  readonly withoutSubscriptionLimit: number;
}

export interface CharacterListResponse {
  /** In the order of the owner's list: the first one is the main character. */
  readonly characters: readonly Character[];
  readonly characterRegisterLimitV2: CharacterRegisterLimit;
}

/** Placeholder until the list is loaded. */
export const emptyCharacterList: CharacterListResponse = {
  characters: [],
  characterRegisterLimitV2: { subscriptionLimit: 0, withoutSubscriptionLimit: 0 },
};

export function registrationLimit({
  characterRegisterLimitV2: limit,
}: CharacterListResponse): number {
  return limit.subscriptionLimit + limit.withoutSubscriptionLimit;
}

/** Whether there is no room for another character; also true until the list is loaded. */
export function isReachLimit(list: CharacterListResponse): boolean {
  return list.characters.length >= registrationLimit(list);
}
