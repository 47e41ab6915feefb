/*
 * Loads the bubble shapes once and turns them into bitmaps on demand. Loading is asynchronous, but
 * bitmapOf is not, so painting code can call it while it draws. The bitmaps are owned here and
 * closed with the provider, so users must not close them.
 */
import { assets } from '@/gen/assets';
import { asyncProvider } from '@/state';
import { type Color, cssColor } from '../domain/color';
import { bubbleSize } from '../domain/new_objects';

export const bubblePaths = assets.bubble.normal.values;

/** Pixels per canvas unit: as sharp as a phone's screen, and as the export. */
const resolution = 3;

/** Creates the bitmaps of bubbles synchronously, and caches them. */
class BubbleShapes {
  readonly #bitmaps = new Map<string, ImageBitmap>();

  constructor(private readonly shapes: ReadonlyMap<string, HTMLImageElement>) {}

  /** The shape in its own colours, or filled with one; undefined if it wasn't loaded. */
  bitmapOf(path: string, fill?: Color): ImageBitmap | undefined {
    const shape = this.shapes.get(path);
    if (shape === undefined) return undefined;
    // Without a fill the key ends in "undefined", which keeps the plain bitmap apart from the
    // filled ones.
    const key = `${path} ${fill}`;
    if (!this.#bitmaps.has(key)) this.#bitmaps.set(key, rasterised(shape, fill));
    return this.#bitmaps.get(key);
  }

  free(): void {
    for (const bitmap of this.#bitmaps.values()) bitmap.close();
  }
}

export const bubbleShapesProvider = asyncProvider(
  async (ref) => {
    // One shape that fails to load must not take the others with it; it is left out of the map.
    const loads = await Promise.allSettled(bubblePaths.map(loadShape));
    const loaded = loads.flatMap((load) => (load.status === 'fulfilled' ? [load.value] : []));
    const shapes = new BubbleShapes(new Map(loaded));
    ref.onDispose(() => shapes.free());
    return shapes;
  },
  { name: 'bubbleShapesProvider' },
);

async function loadShape(path: string): Promise<readonly [string, HTMLImageElement]> {
  const shape = new Image();
  shape.src = path;
  // Decoding first lets the shape be drawn at once later on.
  await shape.decode();
  return [path, shape];
}

function rasterised(shape: HTMLImageElement, fill: Color | undefined): ImageBitmap {
  const canvas = new OffscreenCanvas(bubbleSize.width * resolution, bubbleSize.height * resolution);
  const context = canvas.getContext('2d')!;
  context.drawImage(shape, 0, 0, canvas.width, canvas.height);
  if (fill !== undefined) {
    // With source-in, the fill lands only where the shape has been drawn, and takes over its
    // transparency. The shape therefore has to be drawn first.
    context.globalCompositeOperation = 'source-in';
    context.fillStyle = cssColor(fill);
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  return canvas.transferToImageBitmap();
}
