import { pickPictures } from '@/platform/files';

/** Lets the user pick one picture; none when they cancel. */
export async function selectImage(): Promise<File | undefined> {
  const [picked] = await pickPictures();
  return picked;
}
