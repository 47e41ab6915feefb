import { send } from '@/shared/network/send';

/** Whether there is a file at the address, as for a picture that is still being made. */
export async function checkUrlExist(address: string, signal?: AbortSignal): Promise<boolean> {
  if (address === '') return false;
  const { statusCode } = await send(address, { method: 'HEAD', signal });
  return statusCode === 200;
}
