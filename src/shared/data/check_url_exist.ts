import { send } from '@/shared/network/send';

/** Whether a file exists at the address. A picture that is still being generated has none yet. */
export async function checkUrlExist(address: string, signal?: AbortSignal): Promise<boolean> {
  if (address === '') return false;
  const { statusCode } = await send(address, { method: 'HEAD', signal });
  return statusCode === 200;
}
