import { encodeCanvas } from './encode_canvas';

export interface PictureSize {
  readonly width: number;
  readonly height: number;
}

export interface DecodedPicture {
  /** The size after the photo was rotated upright. */
  readonly size: PictureSize;
  /** A copy of exactly that size, at full quality unless given. */
  toJpeg(size: PictureSize, quality?: number): Promise<Blob>;
}

/**
 * Decodes a picture for as long as `work` runs, since a photo's pixels take some 50 MB. The format
 * is detected from the content, and the browser decodes and encodes off the main thread.
 */
export async function withDecodedPicture<T>(
  file: Blob,
  work: (picture: DecodedPicture) => Promise<T>,
): Promise<T> {
  const bitmap = await decode(file);
  try {
    return await work({
      size: { width: bitmap.width, height: bitmap.height },
      toJpeg: (size, quality) => toJpeg(bitmap, size, quality),
    });
  } finally {
    bitmap.close();
  }
}

/**
 * Returns a HEIC or AVIF photo as a JPEG, which every browser shows and which doesn't say where it
 * was taken. Any other picture is returned as it is.
 */
export async function withoutHeif(file: File): Promise<File> {
  if (!(await isHeif(file))) return file;
  return withDecodedPicture(file, async ({ size, toJpeg }) => {
    const jpeg = await toJpeg(size, 0.95);
    return new File([jpeg], `${file.name}.jpg`, { type: jpeg.type });
  });
}

async function isHeif(file: Blob): Promise<boolean> {
  return /^ftyp(avi|hei|hev|mif|msf)/.test(await file.slice(4, 11).text());
}

async function decode(file: Blob): Promise<ImageBitmap> {
  try {
    // Turns a photo upright by itself. Older browsers refuse the option that asks for it.
    return await createImageBitmap(file);
  } catch (error) {
    if (await isHeif(file)) return decodeHeic(file);
    throw error;
  }
}

/**
 * For Android's browsers, which can't decode what many phones store. Ending the worker frees the
 * decoder's memory, several times that of the photo.
 */
async function decodeHeic(photo: Blob): Promise<ImageBitmap> {
  const worker = new Worker(new URL('./heic_worker.ts', import.meta.url), { type: 'module' });
  try {
    return await new Promise((resolve, reject) => {
      worker.onmessage = ({ data }) => (data ? resolve(data) : reject(new Error('No HEIC photo')));
      worker.onerror = () => reject(new Error('The decoder for HEIC photos could not be loaded'));
      worker.postMessage(photo);
    });
  } finally {
    worker.terminate();
  }
}

function toJpeg(bitmap: ImageBitmap, { width, height }: PictureSize, quality = 1): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height);
  // Keeps the canvas in main memory, so that the photo isn't uploaded to the graphics processor.
  const drawing = canvas.getContext('2d', { willReadFrequently: true })!;
  // JPEG has no transparency: it would turn black.
  drawing.fillStyle = 'white';
  drawing.fillRect(0, 0, width, height);
  drawing.imageSmoothingEnabled = false;
  drawing.drawImage(bitmap, 0, 0, width, height);
  return encodeCanvas(canvas, { type: 'image/jpeg', quality });
}
