/**
 * What routes carry for screens that are not built yet. The router only passes it through; each
 * type moves to its feature together with the first screen that looks inside.
 */
export type Character = object;
export type CharacterDetail = object;
export type ContestData = object;
export type GeneratePictureState = object;
export type GeneratedImage = object;
export type GenerationImageSize = object;
export type I2iType = string;
export type InviteMission = object;
export type Mission = object;
export type NormalNotification = object;
export type Post = object;
export type PostCollection = object;
export type PromptPublicationRange = string;
export type QuoteExample = object;
export type ThemeInputData = object;
export type UnregisteredCharacterImage = object;
