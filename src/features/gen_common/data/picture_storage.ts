import { checkUrlExist } from '@/shared/data/check_url_exist';
import { patience } from '@/shared/utils/delay';

/** The addresses at which the storage will have a picture's files once it is finished. */
export function pictureAddresses(storageHost: string, pictureId: string) {
  const id = encodeURIComponent(pictureId);
  return {
    fullSize: `${storageHost}/picture/${id}.png`,
    compressed: `${storageHost}/picture/press/${id}.webp`,
  };
}

/** Whether the storage has the picture. Without a connection, false. */
export function isPictureStored(storageHost: string, pictureId: string): Promise<boolean> {
  const { fullSize } = pictureAddresses(storageHost, pictureId);
  return checkUrlExist(fullSize, AbortSignal.timeout(patience)).catch(() => false);
}
