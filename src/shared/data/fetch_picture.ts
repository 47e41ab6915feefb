import { transformUrl } from '@/shared/utils/transform_url';

/** The first bytes of the picture formats that the service and its users have. */
const beginnings: readonly (readonly [type: string, offset: number, bytes: string])[] = [
  ['image/png', 0, '\x89PNG'],
  ['image/jpeg', 0, '\xff\xd8\xff'],
  ['image/gif', 0, 'GIF8'],
  ['image/webp', 8, 'WEBP'],
];

/**
 * Loads a picture and checks that it is one: a storage may answer with an error page and status
 * 200.
 */
export async function fetchPicture(address: string): Promise<Blob> {
  const picture = await pictureAt(address);
  if (picture === undefined) throw new Error('What was loaded is no picture');
  return picture;
}

/** Loads a stored picture, or its compressed copy if the storage has only that. */
export async function fetchStoredPicture(address: string): Promise<Blob> {
  return (await pictureAt(address)) ?? fetchPicture(transformUrl(address));
}

/** Returns the address to show a stored picture from: its own, or that of its compressed copy. */
export async function judgeUrl(address: string): Promise<string> {
  return (await pictureAt(address)) === undefined ? transformUrl(address) : address;
}

async function pictureAt(address: string): Promise<Blob | undefined> {
  // An edited picture replaces the previous one at the same address.
  const answer = await fetch(address, { cache: 'reload' });
  if (!answer.ok) return undefined;
  const bytes = await answer.arrayBuffer();
  const start = String.fromCharCode(...new Uint8Array(bytes, 0, Math.min(16, bytes.byteLength)));
  const type = beginnings.find(([, offset, begins]) => start.startsWith(begins, offset))?.[0];
  return type === undefined ? undefined : new Blob([bytes], { type });
}
