/** Runs the work while no other tab of the client runs work with the same name. */
export function exclusively<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  // Missing on pages without HTTPS, whose tabs share no secrets either.
  const { locks } = globalThis.navigator ?? {};
  return locks ? (locks.request(name, work) as Promise<Result>) : work();
}

/** Runs the work unless another tab of the client is running work with the same name. */
export async function ifFree(name: string, work: () => void): Promise<void> {
  const { locks } = globalThis.navigator ?? {};
  if (locks) await locks.request(name, { ifAvailable: true }, (lock) => lock && work());
  else work();
}
