import { randomUUID } from 'node:crypto';
import sharp from 'sharp';
import { type Drawing, draw } from '../pictures/draw';
import { type StoredFile, storage } from './storage';
import { area, type World } from './world';

const UPSCALED = 2;
/** The scale of the compressed copy: lists show many at once. */
const COMPRESSED = 0.7;

export function picturePaths(
  folder: 'picture' | 'upscale',
  id: string,
): readonly [fullSize: string, compressed: string] {
  return [`/${folder}/${id}.png`, `/${folder}/press/${id}.webp`];
}

/** Adds drawn pictures to the storage, at the paths that clients expect. */
class Pictures {
  constructor(private readonly world: World) {}

  /** Reserves an id. Its files exist from `readyAt` on. */
  reserve(drawing: Drawing, readyAt: number, id: string = randomUUID()): string {
    this.put(...picturePaths('picture', id), drawing, readyAt);
    this.putJpeg(`/picture/press/${id}.jpg`, () => draw(drawing, 'png'), readyAt);
    return id;
  }

  /** Stores an edited picture next to the original, replacing any earlier edit. */
  keepEdit(id: string, png: Buffer): { fullSize: string; compressed: string } {
    const fullSize = `/picture/edited/${id}.png`;
    const compressed = `/picture/press/edited/${id}.webp`;
    const files = storage(this.world);
    files.put(fullSize, { type: 'image/png', read: () => png });
    files.put(compressed, { type: 'image/webp', read: () => sharp(png).webp().toBuffer() });
    this.putJpeg(`/picture/press/edited/${id}.jpg`, () => png);
    return { fullSize, compressed };
  }

  upscale(id: string, drawing: Drawing): void {
    this.put(...picturePaths('upscale', id), scaled(drawing, UPSCALED), 0);
  }

  removeUpscale(id: string): void {
    for (const path of picturePaths('upscale', id)) storage(this.world).remove(path);
  }

  private put(png: string, webp: string, drawing: Drawing, readyAt: number): void {
    const files = storage(this.world);
    files.put(png, { type: 'image/png', readyAt, read: () => draw(drawing, 'png') });
    const compressed = scaled(drawing, COMPRESSED);
    files.put(webp, { type: 'image/webp', readyAt, read: () => draw(compressed, 'webp') });
  }

  /** The copy that clients load if the full picture is missing. */
  private putJpeg(path: string, png: StoredFile['read'], readyAt = 0): void {
    const read = async () =>
      sharp(await png())
        .jpeg()
        .toBuffer();
    storage(this.world).put(path, { type: 'image/jpeg', readyAt, read });
  }
}

function scaled(drawing: Drawing, factor: number): Drawing {
  const side = (length: number) => Math.round(length * factor);
  return { ...drawing, width: side(drawing.width), height: side(drawing.height) };
}

export const pictures = area((world) => new Pictures(world));
