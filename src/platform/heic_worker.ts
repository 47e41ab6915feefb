import libheif from 'libheif-js/libheif-wasm/libheif-bundle.mjs';
import { isDisplayP3, toSrgb } from './display_p3';

addEventListener('message', async ({ data }: MessageEvent<Blob>) => {
  const bitmap = await decode(data).catch(() => undefined);
  postMessage(bitmap, { transfer: bitmap && [bitmap] });
});

async function decode(photo: Blob): Promise<ImageBitmap> {
  const heif = libheif();
  const context = heif.heif_context_alloc();
  const file = await photo.arrayBuffer();
  heif.heif_context_read_from_memory(context, file);
  const { channels } = heif.heif_js_decode_image2(
    heif.heif_js_context_get_primary_image_handle(context),
    heif.heif_colorspace.heif_colorspace_RGB,
    heif.heif_chroma.heif_chroma_interleaved_RGBA,
  );
  const [{ data, stride, width, height }] = channels;
  const pixels = new Uint8ClampedArray(data.buffer, data.byteOffset, data.length);
  if (isDisplayP3(file)) toSrgb(pixels);
  // Each row may end in bytes that belong to no pixel.
  return createImageBitmap(new ImageData(pixels, stride / 4), 0, 0, width, height);
}
