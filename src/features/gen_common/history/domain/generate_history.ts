import type { GeneratedImage } from '../../domain/generated_image';
import type { PictureGenerationMethod } from '../../domain/picture_generation_method';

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

/** Whether the entry can be what was ordered. The history doesn't tell all of an order. */
export function isPictureOf(entry: GenerateHistory, order: PictureGenerationMethod): boolean {
  if (entry.aiModelId !== order.aiModelId) return false;
  switch (order.kind) {
    case 'theme':
      return entry.themeId === order.themeId;
    case 't2i':
      return entry.type === 't2i' && entry.rawPrompt === order.rawText;
    case 't2iMulti':
      return entry.type === 't2i' && entry.rawPrompt === order.rawWholePrompt;
    case 'i2i':
      return entry.type === 'i2i' && entry.rawPrompt === order.rawCharacter;
  }
}
