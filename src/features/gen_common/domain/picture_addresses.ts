/*
 * Derives the addresses of a picture's files from the host and the id alone, and builds the
 * finished record from them without asking the storage.
 */
import type { GeneratedImage } from './generated_image';

/** Where the storage will have a picture's files once it is finished. */
export function pictureAddresses(storageHost: string, pictureId: string) {
  // Encoding keeps an id within one path segment: "a/b" becomes "a%2Fb".
  const id = encodeURIComponent(pictureId);
  return {
    fullSize: `${storageHost}/picture/${id}.png`,
    compressed: `${storageHost}/picture/press/${id}.webp`,
  };
}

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
