/*
 * Points a picture's record at its stored files, with the full-size file as both preview and raw
 * picture, and drops any edit held in `bytes`.
 */
import { pictureAddresses } from '../data/picture_storage';
import type { GeneratedImage } from './generated_image';

export function finishedPicture(picture: GeneratedImage, storageHost: string): GeneratedImage {
  const { fullSize, compressed } = pictureAddresses(storageHost, picture.pictureId);
  return {
    ...picture,
    previewImageUrl: fullSize,
    rawImageUrl: fullSize,
    compressedImageUrl: compressed,
    isEdit: false,
    bytes: undefined,
  };
}
