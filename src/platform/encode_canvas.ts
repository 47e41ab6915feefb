const sampleSide = 8;
/** Opaque red. Neither white, nor black, nor the average of noise is like it. */
const sampleColor = [255, 0, 0, 255];

/**
 * Encodes a canvas, as a PNG unless `options` say otherwise. Throws if the browser hides what is on
 * a canvas, so that nobody's drawing is replaced by an empty picture.
 */
export async function encodeCanvas(
  canvas: OffscreenCanvas,
  options?: ImageEncodeOptions,
): Promise<Blob> {
  const [picture] = await Promise.all([canvas.convertToBlob(options), expectReadableCanvas()]);
  return picture;
}

/**
 * To protect their users from being recognised, some browsers and extensions give pages white or
 * noise in place of a canvas's pixels. Others change each pixel a little, which nobody sees.
 */
export async function expectReadableCanvas(): Promise<void> {
  const canvas = new OffscreenCanvas(sampleSide, sampleSide);
  const drawing = canvas.getContext('2d', { willReadFrequently: true })!;
  drawing.fillStyle = `rgb(${sampleColor.slice(0, 3)})`;
  drawing.fillRect(0, 0, sampleSide, sampleSide);
  const copy = await createImageBitmap(await canvas.convertToBlob());
  drawing.clearRect(0, 0, sampleSide, sampleSide);
  drawing.drawImage(copy, 0, 0);
  copy.close();
  const { data } = drawing.getImageData(0, 0, sampleSide, sampleSide);
  const difference = data.reduce(
    (sum, value, index) => sum + Math.abs(value - sampleColor[index % 4]!),
    0,
  );
  if (difference / data.length > 32) throw new Error("The browser hides a canvas's pixels");
}
