/** Whether there is a file at the address, as for a picture that is still being made. */
export async function checkUrlExist(address: string, signal?: AbortSignal): Promise<boolean> {
  if (address === '') return false;
  const { status } = await fetch(address, { method: 'HEAD', cache: 'no-store', signal });
  return status === 200;
}
