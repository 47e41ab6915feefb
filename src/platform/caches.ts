export interface StoredPicture {
  readonly address: string;
  readonly bytes: number;
  readonly storedAt: Date;
}

/** Pictures kept on the device under the web address they came from. */
export interface PictureCache {
  read(address: string): Promise<Blob | undefined>;
  write(address: string, picture: Blob): Promise<void>;
  remove(address: string): Promise<void>;
  clear(): Promise<void>;
  list(): Promise<readonly StoredPicture[]>;
}

const bytesHeader = 'x-picture-bytes';
const storedAtHeader = 'x-picture-stored-at';

export function openPictureCache(name: string): PictureCache {
  const open = () => caches.open(name);
  return {
    async read(address) {
      const held = await (await open()).match(address);
      return held?.blob();
    },
    async write(address, picture) {
      const headers = {
        'content-type': picture.type,
        [bytesHeader]: String(picture.size),
        [storedAtHeader]: new Date().toISOString(),
      };
      await (await open()).put(address, new Response(picture, { headers }));
    },
    async remove(address) {
      await (await open()).delete(address);
    },
    async clear() {
      await caches.delete(name);
    },
    async list() {
      const cache = await open();
      const pictures: StoredPicture[] = [];
      for (const request of await cache.keys()) {
        const headers = (await cache.match(request))?.headers;
        const storedAt = headers?.get(storedAtHeader);
        if (!storedAt) continue;
        const bytes = Number(headers?.get(bytesHeader));
        pictures.push({ address: request.url, bytes, storedAt: new Date(storedAt) });
      }
      return pictures;
    },
  };
}
