import { dataUrlOf } from '@/platform/data_url';

/** Encodes a file as Base64, for form fields that carry pictures. */
export async function encode(bytes: Blob): Promise<string> {
  const url = await dataUrlOf(bytes);
  return url.slice(url.indexOf(',') + 1);
}
