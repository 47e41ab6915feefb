export interface PictureSize {
  readonly width: number;
  readonly height: number;
}

export interface DecodedPicture {
  /** The size after the photo was rotated upright. */
  readonly size: PictureSize;
  /** A copy of exactly that size, at full quality. */
  toJpeg(size: PictureSize): Promise<Blob>;
}

/**
 * Decodes a picture for as long as `work` runs, since a photo's pixels take some 50 MB. The format
 * is detected from the content, and the browser decodes and encodes off the main thread.
 */
export async function withDecodedPicture<T>(
  file: Blob,
  work: (picture: DecodedPicture) => Promise<T>,
): Promise<T> {
  // Turns a photo upright by itself. Older browsers refuse the option that asks for it.
  const bitmap = await createImageBitmap(file);
  try {
    return await work({
      size: { width: bitmap.width, height: bitmap.height },
      toJpeg: (size) => toJpeg(bitmap, size),
    });
  } finally {
    bitmap.close();
  }
}

function toJpeg(bitmap: ImageBitmap, { width, height }: PictureSize): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height);
  // Keeps the canvas in main memory, so that the photo isn't uploaded to the graphics processor.
  const drawing = canvas.getContext('2d', { willReadFrequently: true })!;
  // JPEG has no transparency: it would turn black.
  drawing.fillStyle = 'white';
  drawing.fillRect(0, 0, width, height);
  drawing.imageSmoothingEnabled = false;
  drawing.drawImage(bitmap, 0, 0, width, height);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 1 });
}
