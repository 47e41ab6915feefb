import { isStorageDenied } from './device_texts';

/** Missing on pages without HTTPS, and refused to those without storage: their tabs share no secrets. */
const sharedLocks = () => (isStorageDenied() ? undefined : globalThis.navigator?.locks);

/** Runs the work while no other tab of the client runs work with the same name. */
export function exclusively<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  const locks = sharedLocks();
  return locks ? (locks.request(name, work) as Promise<Result>) : work();
}

/** Runs the work unless another tab of the client is running work with the same name. */
export async function ifFree(name: string, work: () => Promise<void>): Promise<void> {
  const locks = sharedLocks();
  if (locks) await locks.request(name, { ifAvailable: true }, (lock) => lock && work());
  else await work();
}
