import { dataUrlOf } from '@/platform/data_url';

/** The Base64 text of a file, as the service takes pictures in a form. */
export async function encode(bytes: Blob): Promise<string> {
  const url = await dataUrlOf(bytes);
  return url.slice(url.indexOf(',') + 1);
}
