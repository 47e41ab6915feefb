import type { GeneratedImage } from '../../domain/generated_image';

/** A picture of the last 24 hours that was not posted. */
export interface GenerateHistory extends GeneratedImage {
  /** Lists identify an entry by its picture. */
  readonly contentId: string;
  /** When the picture was made; the 24 hours start here. */
  readonly time: Date;
}

/** The entry of a picture that has just finished. */
export function historyFromGeneratedImage(picture: GeneratedImage): GenerateHistory {
  return { ...picture, contentId: picture.pictureId, time: new Date() };
}

/** Whether the entry can be the ordered picture. The history doesn't tell all of an order. */
export function isPictureOf(entry: GenerateHistory, ordered: GeneratedImage): boolean {
  const { type, aiModelId, themeId, rawPrompt } = ordered;
  if (entry.type !== type || entry.aiModelId !== aiModelId) return false;
  return type === 'theme' ? entry.themeId === themeId : entry.rawPrompt === rawPrompt;
}
