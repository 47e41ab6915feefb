/** The service's codes for who is in a picture. The service picks the random ones. */
export const characterTypes = { own: 1, none: 0, randomGirl: -1, randomBoy: -2 } as const;

export interface SelectedCharacterInfo {
  readonly characterType: number;
  readonly characterId?: number;
}
