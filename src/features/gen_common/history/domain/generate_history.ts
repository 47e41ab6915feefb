import type { GeneratedImage } from '../../domain/generated_image';
import type { PictureGenerationMethod } from '../../domain/picture_generation_method';

/** A picture of the last 24 hours that was not posted. */
export interface GenerateHistory
  extends Omit<GeneratedImage, 'isEdit' | 'styleSourceImageUrls' | 'styleExtractionScale'> {
  /** Lists identify an entry by its picture. */
  readonly contentId: string;
  /** When the picture was made; the 24 hours start here. */
  readonly time: Date;
  readonly isEdited: boolean;
}

/** The entry of a picture that has just finished. The history doesn't store style pictures. */
export function historyFromGeneratedImage(picture: GeneratedImage): GenerateHistory {
  const { isEdit, styleSourceImageUrls, styleExtractionScale, ...kept } = picture;
  return { ...kept, contentId: picture.pictureId, time: new Date(), isEdited: isEdit };
}

export function generatedImageFromHistory(entry: GenerateHistory): GeneratedImage {
  const { contentId, time, isEdited, ...kept } = entry;
  return { ...kept, isEdit: isEdited, styleSourceImageUrls: [] };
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
