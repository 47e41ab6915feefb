import { pickPictures } from '@/platform/files';

/** Lets the user pick one picture. Resolves with undefined if they cancel. */
export async function selectImage(): Promise<File | undefined> {
  const [picked] = await pickPictures();
  return picked;
}
