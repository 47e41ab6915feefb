import { provider } from '@/state';
import type { UploadedPicture } from '../domain/upload_sizes';

/** By the address of the original, so that a repeated order sends the same picture. */
export const smallerCopiesProvider = provider(() => new Map<string, UploadedPicture>(), {
  name: 'smallerCopiesProvider',
  keepAlive: true,
});
