import { draw } from '../pictures/draw';
import { area, type World } from './world';

export interface StoredFile {
  readonly type: string;
  /** Until then the file does not exist for those who ask. */
  readonly readyAt: number;
  read(): Promise<Buffer> | Buffer;
}

/** The picture storage: files by path, some of which appear only after a while. */
class Storage {
  private readonly files = new Map<string, StoredFile>();

  constructor(private readonly world: World) {}

  put(path: string, file: Omit<StoredFile, 'readyAt'> & { readyAt?: number }): void {
    this.files.set(path, { readyAt: 0, ...file });
  }

  find(path: string): StoredFile | undefined {
    const file = this.files.get(path);
    return file && file.readyAt <= this.world.clock.now() ? file : undefined;
  }

  remove(path: string): void {
    this.files.delete(path);
  }
}

export const storage = area((world) => {
  const files = new Storage(world);
  for (const [name, prompt] of DEFAULT_CHARACTER) {
    const drawing = { prompt, width: 600, height: 900 };
    files.put(`/character/default/${name}.webp`, {
      type: 'image/webp',
      read: () => draw(drawing, 'webp'),
    });
  }
  return files;
});

const DEFAULT_CHARACTER = [
  ['standing', 'girl, white background, standing'],
  ['distorting', 'chibi girl, white background'],
] as const;
