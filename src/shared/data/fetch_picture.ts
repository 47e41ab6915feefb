/** How the kinds of pictures that the service and its users have begin. */
const beginnings: readonly (readonly [type: string, offset: number, bytes: string])[] = [
  ['image/png', 0, '\x89PNG'],
  ['image/jpeg', 0, '\xff\xd8\xff'],
  ['image/gif', 0, 'GIF8'],
  ['image/webp', 8, 'WEBP'],
];

/** Loads a picture. What is none fails: a storage may answer with a page that tells of an error. */
export async function fetchPicture(address: string): Promise<Blob> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The picture can't be loaded: ${answer.status}`);
  const bytes = await answer.arrayBuffer();
  const start = String.fromCharCode(...new Uint8Array(bytes, 0, Math.min(16, bytes.byteLength)));
  const type = beginnings.find(([, offset, begins]) => start.startsWith(begins, offset))?.[0];
  if (type === undefined) throw new Error('What was loaded is no picture');
  return new Blob([bytes], { type });
}
