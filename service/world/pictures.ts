import { randomUUID } from 'node:crypto';
import { type Drawing, draw } from '../pictures/draw';
import { storage } from './storage';
import { area, type World } from './world';

const UPSCALED = 2;
/** The compressed rendition is smaller too: lists show many of them at once. */
const COMPRESSED = 0.7;

/** Puts drawn pictures into the storage, under the paths at which clients look for them. */
class Pictures {
  constructor(private readonly world: World) {}

  /** Reserves an id; its files exist from `readyAt` on. */
  reserve(drawing: Drawing, readyAt: number, id: string = randomUUID()): string {
    this.put(`/picture/${id}.png`, `/picture/press/${id}.webp`, drawing, readyAt);
    return id;
  }

  upscale(id: string, drawing: Drawing, readyAt: number): void {
    const large = scaled(drawing, UPSCALED);
    this.put(`/upscale/${id}.png`, `/upscale/press/${id}.webp`, large, readyAt);
  }

  private put(png: string, webp: string, drawing: Drawing, readyAt: number): void {
    const files = storage(this.world);
    files.put(png, { type: 'image/png', readyAt, read: () => draw(drawing, 'png') });
    const compressed = scaled(drawing, COMPRESSED);
    files.put(webp, { type: 'image/webp', readyAt, read: () => draw(compressed, 'webp') });
  }
}

function scaled(drawing: Drawing, factor: number): Drawing {
  const side = (length: number) => Math.round(length * factor);
  return { ...drawing, width: side(drawing.width), height: side(drawing.height) };
}

export const pictures = area((world) => new Pictures(world));
