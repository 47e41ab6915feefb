/*
 * Maps paths to files whose content is produced on reading. `find` compares a file's `readyAt`
 * with the world's clock, so a file can be stored ahead of time and appear later without a timer.
 */
import { portrait } from '../pictures/portrait';
import { defaultDesign, lookOf } from './design';
import { area, type World } from './world';

export interface StoredFile {
  readonly type: string;
  /** Before this time, the file doesn't exist for clients. */
  readonly readyAt: number;
  read(): Promise<Buffer> | Buffer;
}

/** The picture storage: files by path. Some appear only after a while. */
class Storage {
  private readonly files = new Map<string, StoredFile>();

  constructor(private readonly world: World) {}

  put(path: string, file: Omit<StoredFile, 'readyAt'> & { readyAt?: number }): void {
    // The default comes first, so that a `readyAt` in `file` replaces it. Time 0 means available
    // at once.
    this.files.set(path, { readyAt: 0, ...file });
  }

  remove(path: string): void {
    this.files.delete(path);
  }

  find(path: string): StoredFile | undefined {
    const file = this.files.get(path);
    return file && file.readyAt <= this.world.clock.now() ? file : undefined;
  }
}

export const storage = area((world) => {
  const files = new Storage(world);
  for (const [name, kind] of [
    ['standing', 'standing'],
    ['distorting', 'chibi'],
  ] as const) {
    files.put(`/character/default/${name}.webp`, {
      type: 'image/webp',
      // The portrait is made when the file is read, not while the world is being created.
      read: () => portrait(lookOf(defaultDesign), kind),
    });
  }
  return files;
});
