/** The service's codes for whom a picture shows. The random ones are chosen by the service. */
export const characterTypes = { own: 1, none: 0, randomGirl: -1, randomBoy: -2 } as const;

export interface SelectedCharacterInfo {
  readonly characterType: number;
  readonly characterId?: number;
}
