/** Whether there is a file at the address, as for a picture that is still being made. */
export async function checkUrlExist(address: string): Promise<boolean> {
  if (address === '') return false;
  const { status } = await fetch(address, { method: 'HEAD', cache: 'no-store' });
  return status === 200;
}
