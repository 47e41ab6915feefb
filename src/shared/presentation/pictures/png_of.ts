/*
 * Returns a PNG as it is, and draws any other picture on a canvas of its own size to have it
 * encoded anew.
 */
import { encodeCanvas } from '@/platform/encode_canvas';

export async function pngOf(picture: Blob): Promise<Blob> {
  if (picture.type === 'image/png') return picture;
  const bitmap = await createImageBitmap(picture);
  const canvas = new OffscreenCanvas(bitmap.width, bitmap.height);
  canvas.getContext('2d')!.drawImage(bitmap, 0, 0);
  // Frees the decoded pixels at once; this must come after the drawing.
  bitmap.close();
  return encodeCanvas(canvas);
}
