import { personalSignalProvider, type Ref } from '@/state';

/**
 * Gives the way to await the steps of one person's request. Once somebody has left or come, a step
 * never ends, as on a page that was closed: the request is not sent again with the next person's
 * token, and what waits for it can neither write into their state nor tell them of a failure.
 */
export function whileSamePerson(ref: Ref): <T>(step: Promise<T>) => Promise<T> {
  const personal = ref.read(personalSignalProvider);
  return (step) => step.finally(() => (personal.aborted ? new Promise(() => {}) : undefined));
}
